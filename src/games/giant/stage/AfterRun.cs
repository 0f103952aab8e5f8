namespace Giant;

/// <summary>What the giant does once he has come to a stand.</summary>
public enum AfterRun { Nothing, CheckBag, Howl, Anger, Fear }
