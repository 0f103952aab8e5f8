namespace Slot_Base;

/// <summary>How far the placing of activity coins has come. Crash reports quote these numbers.</summary>
public enum ActCoinStep { Entered = 0, CoinsWanted = 2, CellChosen = 8, CoinMade = 12, CoinPlaced = 16 }
