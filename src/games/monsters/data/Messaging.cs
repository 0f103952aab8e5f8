namespace PelmaRosk;

/// <summary>Messages that many parts post.</summary>
static class Messaging
{
    public static void PostPair(string message, object first, object second) => SlotUi.Post(message, new[] { first, second });

    /// <summary>Holds the cascade until something opens the gate again.</summary>
    public static void CloseGate() => SlotUi.Post(SetGameCurState, GateClosed);

    public static void OpenGate() => SlotUi.Post(SetGameCurState, GateOpen);
}
