using ProjectBase.Common;

namespace Showcase;

/// <summary>Takes the player over from the hall as every game does, and shows him the shop.</summary>
public sealed class ShopEntry : AppDelegate
{
    protected override void SetEnterGameScene(int gameId) => Object.Add<ShopScene>();
}
