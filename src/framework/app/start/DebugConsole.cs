using System.Globalization;
using System.Text;

namespace ProjectBase.Common;

/// <summary>
/// For test builds: keeps the log in a file in the cache folder and, where asked, shows it on the screen by kind.
/// All consoles share one file, which the last one to be switched off closes.
/// </summary>
public class DebugConsole : Script
{
    const int LongestBuffer = 20_000;
    const float ButtonWidth = 100, ButtonHeight = 50;

    /// <summary>For each buffer, the distance of its button from the bottom edge and of its clear button from the right edge.</summary>
    static readonly (LogKind Kind, float ShowUp, float ClearRight)[] bufferButtons =
    [
        (LogKind.Log, 450, 700),
        (LogKind.Error, 350, 550),
        (LogKind.Exception, 250, 400),
        (LogKind.Warning, 150, 250),
    ];

    static readonly Lock gate = new();
    /// <summary>The path of the log file, chosen by the first console that is enabled.</summary>
    internal static string m_strLogFilePath = "";
    static StreamWriter m_streamWrite;
    static int enabledCount;

    readonly Dictionary<LogKind, StringBuilder> buffers = new()
    {
        [LogKind.Log] = new(), [LogKind.Error] = new(), [LogKind.Exception] = new(), [LogKind.Warning] = new(),
    };

    bool open;
    LogKind type = LogKind.Log;

    bool isListening;

    [Runtime] public bool IsShowOnScreen;
    [Runtime] public bool IsWriteToFile = true;

    protected override void OnShow()
    {
        isListening = true;
        enabledCount++;
        Log.Written += HandleLog;
        if (m_strLogFilePath == "")
            m_strLogFilePath = ChoosePath();
        if (m_streamWrite != null || m_strLogFilePath == "")
            return;
        Log.Info($"open log file : {m_strLogFilePath}");
        try
        {
            lock (gate)
                m_streamWrite = new StreamWriter(m_strLogFilePath, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The next console to be enabled chooses a new path.
            m_strLogFilePath = "";
        }
    }

    protected override void OnHide() => CloseAll();

    static string ChoosePath()
    {
        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(App.CacheFolder, "log_debug")).FullName;
            return Path.Combine(folder, $"log_{DateTime.Now:yyyy_MM_dd_HH_mm_ss}.txt");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return "";
        }
    }

    void CloseAll()
    {
        IsShowOnScreen = false;
        if (!isListening)
            return;
        isListening = false;
        Log.Written -= HandleLog;
        if (--enabledCount > 0)
            return;
        lock (gate)
        {
            m_streamWrite?.Dispose();
            m_streamWrite = null;
        }
    }

    // The log is written from every thread.
    void HandleLog(string text, string stack, LogKind kind)
    {
        lock (gate)
        {
            if (IsWriteToFile)
                Write(text, stack, kind);
            var buffer = buffers[kind];
            buffer.Append(text).Append('\n').Append(stack).Append("\n\n");
            if (buffer.Length > LongestBuffer)
                buffer.Remove(0, buffer.Length - LongestBuffer / 2);
        }
    }

    static void Write(string text, string stack, LogKind kind)
    {
        if (m_streamWrite is not { } file)
            return;
        try
        {
            var now = DateTime.Now;
            var head = string.Create(CultureInfo.InvariantCulture, $"--- type : {kind} --- time : {now}:{now.Millisecond} ---");
            file.Write($"{head}\n{text}\n{stack}\n\n");
            file.Flush();
        }
        catch (IOException)
        {
            // Ignored: logging the failure would call this again.
        }
    }

    protected override void OnFrame()
    {
        if (!IsShowOnScreen)
            return;
        if (!open)
        {
            if (Button("Close All Log", 100, 100))
                CloseAll();
            else if (Button("Open Log", 100, 50))
                open = true;
            return;
        }
        foreach (var (kind, up, right) in bufferButtons)
        {
            if (Button($"{kind}", 100, up))
                type = kind;
            if (Button($"Clear {kind}", right, 50))
                lock (gate)
                    buffers[kind].Clear();
        }
        if (Button("Close Log", 100, 50))
            open = false;
        string text;
        lock (gate)
            text = buffers[type].ToString();
        Overlay.Scroll(0, 0, Screen.Width - ButtonWidth, Screen.Height - ButtonHeight, text);
    }

    static bool Button(string text, float right, float up) =>
        Overlay.Button(Screen.Width - right, Screen.Height - up, ButtonWidth, ButtonHeight, text);
}
