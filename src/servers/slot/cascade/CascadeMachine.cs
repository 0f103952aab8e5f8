using Slot_Base;

namespace Servers.Slot;

/// <summary>
/// A cascade slot: winning symbols go, the rest sinks and new ones fall in, one board for each request, until a board wins nothing.
/// That last board pays the spin, multiplied by its orbs, and its scatters.
/// </summary>
public class CascadeMachine<TState>(BetTable bets, Slot_Base_GameRule rule, CascadeOdds odds) : SlotMachine<TState>(bets)
    where TState : CascadeState, new()
{
    /// <summary>The boards that script mode has chosen for the rest of this spin.</summary>
    Queue<CascadeBoard>? scripted;

    protected CascadeReels Reels => odds.ReelsOf(State.GameType);

    protected override bool IsScript(string script) => CascadeScript.Parse(script) != null;

    protected override void Spin(string? script)
    {
        State.Round = 0;
        State.SpinWin = 0;
        State.ScatterWin = 0;
        State.Notes.Clear();
        if (State.GameType == SlotState.MainGame)
            State.FreeMultiple = 0;
        ClearForSpin();
        scripted = script == null ? null : CascadeScript.Parse(script)!.FindBoards(State.Board, rule, Reels, State.GameType, Bets, Random);
        FillAndEvaluate();
    }

    protected override void Continue()
    {
        State.Round++;
        State.Board.Remove(Evaluate().szPosFlags);
        FillAndEvaluate();
    }

    /// <summary>Clears the board for a new spin. Some games keep a part of it.</summary>
    protected virtual void ClearForSpin() => State.Board.Clear();

    Slot_Base_PrizeResult Evaluate() => rule.Evaluate(State.Board.Symbols, State.GameType, State.Board.Multipliers);

    void FillAndEvaluate()
    {
        if (scripted != null && scripted.TryDequeue(out var board))
            State.Board = board;
        else
            State.Board.Fill(Reels, Random);

        var result = Evaluate();
        State.RoundWin = result.lItemPrize * UnitBet;
        State.SpinWin += State.RoundWin;
        State.SpinMultiple = State.Board.SumOrbs();
        foreach (var item in result.szItems)
            State.Notes.Add(new WinNote(item.iItemId, item.iLineType, item.lPrize * UnitBet));
        if (State.RoundWin == 0)
            Close(result);
    }

    /// <summary>Pays the spin after its last board.</summary>
    protected virtual void Close(Slot_Base_PrizeResult last)
    {
        var isFree = State.GameType == SlotState.FreeGame;
        Pay(State.SpinWin);
        if (State.SpinWin > 0 && State.SpinMultiple > 0)
        {
            var keeps = isFree && odds.KeepsMultiplier;
            if (keeps)
                State.FreeMultiple += State.SpinMultiple;
            Pay(State.SpinWin * ((keeps ? State.FreeMultiple : State.SpinMultiple) - 1), "multipliers");
        }

        // The clients show a scatter win only together with the free games that come with it.
        if (last.iScatterCount < CascadeOdds.ScattersNeeded(State.GameType))
            return;
        State.ScatterWin = Math.Max(0, last.iScatterPrize) * UnitBet;
        Pay(State.ScatterWin, "scatters");
        AwardFreeGames(isFree ? odds.MoreFreeGames : odds.FreeGames);
    }
}
