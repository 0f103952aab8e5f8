namespace Slot_Base;

/// <summary>
/// Beside the collect-coin skeleton: each time that plays, coins spring from the middle of the screen to the player's gold,
/// wherever a game keeps the skeleton.
/// </summary>
public class CoinShower : Script
{
    public SceneObject source, arrival;
    public Particles coins;

    protected override void OnCreate() => Object.Get<Skeleton>().Begun += _ => Begin();

    void Begin()
    {
        source.Active = arrival.Active = false;
        var canvas = Object.GetAbove<Canvas>();
        var gold = SceneObject.Find("Gold/IconGold");
        source.Position = canvas == null ? Object.Position : canvas.Object.Position;
        arrival.Position = gold == null ? Object.Position : gold.Position;
        coins.Target = arrival;
        source.Active = arrival.Active = true;
    }
}
