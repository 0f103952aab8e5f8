namespace Billiards;

/// <summary>What tells one billiards scene's start from another's.</summary>
/// <param name="ReportTag">Names the scene in its loading reports.</param>
/// <param name="ErrorLetter">Begins its error codes, as in "[Err B5]".</param>
/// <param name="FirstLoadKey">The preference that is 1 once the scene has been loaded on this device.</param>
/// <param name="Music">Starts when the first group, which holds it, is in.</param>
public sealed record SceneSetup(
    BLD_LoadingLayer.ShowType ShowType, string ReportTag, char ErrorLetter, string FirstLoadKey, string Music, AssetGroup[] Groups);
