using System.Diagnostics;

namespace Engine;

/// <summary>
/// Counts the messages between a game and its servers, without periodic ones. A fast walk slows the game down while an
/// answer is due, or a few milliseconds on the wire would be a timeout; a soak uses the counts to see that the game moves on.
/// </summary>
public static class Traffic
{
    static readonly TimeSpan longestAnswer = TimeSpan.FromSeconds(2);

    static readonly Lock gate = new();
    static readonly Stopwatch sinceQuestion = new(), sinceProbe = new(), sinceWebRequest = new(), sinceAwaiting = new();

    /// <summary>Types of messages that once got no answer. Later messages of these types are not waited for.</summary>
    static readonly HashSet<int> unanswered = [];
    static int? question;
    static int webRequests;

    public static int SentCount { get; private set; }
    public static int ReceivedCount { get; private set; }

    public static bool IsAnswerDue
    {
        get
        {
            lock (gate)
            {
                if (question is { } type && sinceQuestion.Elapsed > longestAnswer)
                {
                    unanswered.Add(type);
                    question = null;
                }
                return question != null || IsRecent(sinceProbe) || IsRecent(sinceAwaiting)
                    || (webRequests > 0 && IsRecent(sinceWebRequest));
            }
        }
    }

    static bool IsRecent(Stopwatch since) => since.IsRunning && since.Elapsed < longestAnswer;

    public static void Sent(int type)
    {
        lock (gate)
        {
            SentCount++;
            if (unanswered.Contains(type))
                return;
            question = type;
            sinceQuestion.Restart();
        }
    }

    public static void Received()
    {
        lock (gate)
        {
            ReceivedCount++;
            question = null;
        }
    }

    /// <summary>For a game that awaits one specific answer: a fast walk runs at normal speed for a while, whatever else arrives.</summary>
    public static void AwaitAnswer()
    {
        lock (gate)
            sinceAwaiting.Restart();
    }

    /// <summary>Reports a test of the link. Its answer is waited for, but neither of the two messages is counted.</summary>
    public static void SentProbe()
    {
        lock (gate)
            sinceProbe.Restart();
    }

    public static void ReceivedProbe()
    {
        lock (gate)
            sinceProbe.Stop();
    }

    /// <summary>Runs a web request on another thread. Until it has ended, it counts as an answer that is due.</summary>
    public static async Task RunWebRequest(Func<Task> request)
    {
        lock (gate)
        {
            webRequests++;
            sinceWebRequest.Restart();
        }
        try
        {
            await Task.Run(request).ConfigureAwait(false);
        }
        finally
        {
            lock (gate)
                webRequests--;
        }
    }
}
