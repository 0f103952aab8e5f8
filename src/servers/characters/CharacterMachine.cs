using Servers.Slot;
using Slot_Base;

namespace Servers.Characters;

/// <summary>
/// A cascade slot whose paid spins unlock characters, and may be followed by the offer of a spin that keeps their orbs.
/// Besides the scripts of all cascade games it knows two words to add to them: "help" brings the offer, "unlock" the next character.
/// </summary>
sealed class CharacterMachine(Slot_Base_GameRule rule)
    : CascadeMachine<CharacterState>(new BetTable(CharacterOdds.Lines), rule, CharacterOdds.Odds)
{
    const string HelpWord = "help", UnlockWord = "unlock";

    /// <summary>Whether this spin ends with the offer; null leaves it to chance.</summary>
    bool? isHelpScripted;

    /// <summary>True when the next spin uses the help that was offered.</summary>
    public bool TakesHelp { get; set; }

    public override void AutoPlay()
    {
        TakesHelp = State.OffersHelp;
        Play();
    }

    protected override bool IsScript(string script) => base.IsScript(BoardsOf(script));

    protected override void Spin(string? script)
    {
        var words = script?.Split('+');
        isHelpScripted = words?.Contains(HelpWord);
        State.HasJustUnlocked = false;
        if (State.GameType == SlotState.MainGame)
            Gather(unlocks: words?.Contains(UnlockWord) == true);
        base.Spin(script == null ? null : BoardsOf(script));
    }

    protected override void ClearForSpin()
    {
        if (TakesHelp && State.OffersHelp)
        {
            Count("help");
            State.Board.KeepOrbs();
        }
        else
        {
            State.Board.Clear();
        }
        State.OffersHelp = false;
    }

    protected override void Close(Slot_Base_PrizeResult last)
    {
        base.Close(last);
        if (State.GameType != SlotState.MainGame || State.FreeLeft > 0 || State.SpinMultiple == 0)
            return;
        var chance = CharacterOdds.HelpChance / State.SpinMultiple;
        State.OffersHelp = isHelpScripted ?? (State.SpinWin == 0 && Random.NextDouble() < chance);
    }

    static string BoardsOf(string script) =>
        string.Join('+', script.Split('+').Where(word => word is not (HelpWord or UnlockWord)).DefaultIfEmpty("lose"));

    void Gather(bool unlocks)
    {
        if (State.Owned == Cast.Members.Length)
            return;
        State.Experience += Cast.ExperienceOf(TotalBet, Bets.Total(0));
        if (!unlocks && State.Experience < Cast.Members[State.Owned].Needs)
            return;
        State.Owned++;
        State.Experience = 0;
        State.HasJustUnlocked = true;
    }
}
