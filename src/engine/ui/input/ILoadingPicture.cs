namespace Engine;

/// <summary>
/// A script on a picture that the player waits to see gone. What appears from behind it takes presses at once, save where the player
/// has just pressed the picture; see <see cref="JustClosed"/>.
/// </summary>
public interface ILoadingPicture;
