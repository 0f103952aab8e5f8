/*
 * Times the two ways to reach the player's record, the plain property and the typed call, against
 * reading a static field. Both figures go through SceneDataRead.Compare, which sets up the scene's
 * records first.
 */
using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Bench;

/// <summary>The scene's own records, which several hundred places ask for in every frame.</summary>
sealed class SceneDataRead : Figure
{
    static FactoryPlayerNode field;
    static long sum;

    public override string Name => "scene data: GDUtil.myPlay";

    public override string Measure() => Compare(rounds =>
    {
        for (var i = 0; i < rounds; i++)
            sum += GDUtil.myPlay.iMoney;
    });

    internal static string Compare(Action<int> work)
    {
        Scenes.ActiveName = "bench";
        // Player is the type that the typed figure asks MyPlay for, so the records are created
        // with it for both figures.
        GDUtil.init<SceneDataReadTyped.Player, FactoryTableItem, FactoryGlobalParams>();
        // Fetched after init, so the field holds the record that belongs to this set-up.
        field = GDUtil.myPlay;
        return Cost.Compare(work, rounds =>
        {
            // Volatile, or the compiler reads it once for all rounds.
            for (var i = 0; i < rounds; i++)
                sum += Volatile.Read(ref field).iMoney;
        }, "a static field");
    }
}

sealed class SceneDataReadTyped : Figure
{
    internal class Player : FactoryPlayerNode;

    static long sum;

    public override string Name => "scene data: GDUtil.MyPlay<T>()";

    public override string Measure() => SceneDataRead.Compare(rounds =>
    {
        for (var i = 0; i < rounds; i++)
            sum += GDUtil.MyPlay<Player>().iMoney;
    });
}
