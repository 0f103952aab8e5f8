using Servers;

namespace Showcase;

/// <summary>Keeps the player company while he buys.</summary>
[Serves(Game)]
public sealed class ShopServer(IHouse house) : GameService(house.IsPlayer)
{
    public const int Game = 1;

    protected override string Name => "Coin shop";
}
