namespace Slot_Base;

/// <summary>The last step that was reached when activity coins were placed. The numbers appear in crash reports.</summary>
public enum ActCoinStep { Entered = 0, CoinsWanted = 2, CellChosen = 8, CoinMade = 12, CoinPlaced = 16 }
