using System.Globalization;
using System.IO;
using System.Text;

namespace Norvella.TesterGUI;

/// <summary>
/// The panel's console. This part captures the engine's log into bounded lists, filters them, records them to a file and replays log files.
/// </summary>
public sealed partial class OutputPanel : IGetViewElement
{
    private const int MinMessagesToHalve = 30;
    private const FileShare LogFileShare = FileShare.ReadWrite | FileShare.Delete;

    private static readonly PerHost<MessageList> all = new(static () => new MessageList([]));

    private readonly TesterGUIConfigNode config = TesterGUIConfigNode.Current;
    private readonly IElementFactory factory;
    private readonly MessageList filteredMessages;
    private readonly MessageList filteredFileMessages = new([]);
    private readonly ConsoleMessageFilter filter = new();
    private MessageList fileMessages = new([]);
    private bool filtersEnabled;
    private int messageSequenceNumber;
    private StreamWriter? logWriter;
    private TesterGUIService? service;

    public OutputPanel(IElementFactory factory)
    {
        this.factory = factory;
        var settings = config.ConsoleConfiguration;
        all.Value = new MessageList(settings.bufferLength, settings.bufferRemoveChunk);
        filteredMessages = new MessageList(settings.bufferLength, settings.bufferRemoveChunk);
        lineConfig = new ConsoleLineHandlerConfiguration(settings);
        lineHandler = new ConsoleLineHandler(lineConfig);
        SetListView(allMessages);
    }

    /// <summary>Every captured message. A new console replaces the list.</summary>
    public static MessageList allMessages => all.Value;

    /// <summary>False while a file is replayed.</summary>
    public bool liveFeed { get; private set; } = true;

    public bool IsRecording => logWriter != null;

    /// <summary>Begins to capture, unless the panel is disabled at this moment.</summary>
    public void Setup()
    {
        if (!config.GeneralConfiguration.disableTesterGUI)
        {
            Host.Current.Log.Logged += OnLogged;
            Core.FrameHost?.FrameUpdate += OnUpdate;
        }

        service = TesterGUIService.Current;
        service?.OnVisibilityChanged += OnVisibilityChanged;
    }

    /// <summary>Stops capturing, closes a recording and destroys the console's elements.</summary>
    public void Teardown()
    {
        Host.Current.Log.Logged -= OnLogged;
        Core.FrameHost?.FrameUpdate -= OnUpdate;
        service?.OnVisibilityChanged -= OnVisibilityChanged;
        CloseRecording();
        DestroyElements();
    }

    public void HandleLog(string text, string stackTrace, EngineLogType type)
    {
        var message = new ConsoleMessage(text, stackTrace, type, ++messageSequenceNumber);
        allMessages.Add(message);
        if (filtersEnabled && filter.ShouldDisplayMessage(message))
            filteredMessages.Add(message);
        refreshRequested |= liveFeed;
        scrollNeeded |= autoScroll;
        Record(text);
    }

    /// <summary>Returns the displayed list: live or replayed, filtered or not.</summary>
    public MessageList GetList() =>
        (liveFeed, filtersEnabled) switch
        {
            (true, true) => filteredMessages,
            (true, false) => allMessages,
            (false, true) => filteredFileMessages,
            (false, false) => fileMessages,
        };

    /// <summary>Empties the live lists without resetting the sequence numbers.</summary>
    public void Clear()
    {
        allMessages.Clear();
        filteredMessages.Clear();
        Refresh();
    }

    /// <returns>False when there are too few messages to remove the older half.</returns>
    public bool ClearHalf()
    {
        if (allMessages.Count < MinMessagesToHalve)
            return false;
        allMessages.list.RemoveRange(0, allMessages.Count / 2);
        Refresh();
        return true;
    }

    /// <summary>Copies all live messages to the clipboard, regardless of filters or a replayed file.</summary>
    public void CopyToClipboard()
    {
        var text = string.Concat(allMessages.list.Select(static line => line.message + Environment.NewLine + "\n"));
        EngineLog.Info($"copied {allMessages.Count}");
        Clipboard.Text = text;
    }

    public void SetFilters(List<string> texts, bool inverted)
    {
        if (lineConfig.caseInsensitive)
            texts = [.. texts.Where(static text => !string.IsNullOrEmpty(text)).Select(static text => text.ToLowerInvariant())];
        filter.SetFilters(texts, inverted);
        SetFilterEnabled(texts.Count > 0);
    }

    public void SetFilterEnabled(bool value)
    {
        filtersEnabled = value;
        filter.ignoreCase = lineConfig.caseInsensitive;
        ShowCurrentList();
        DisplayStatus(value ? $"Filtered {filteredMessages.Count} vs {allMessages.Count} ({filter})" : "Filters disabled. ");
    }

    public void FilterIncomingMessages() => Filter(allMessages, filteredMessages);

    public void FilterFileMessages() => Filter(fileMessages, filteredFileMessages);

    /// <summary>Shows the lines of a file instead of the live messages. The file may be the one being recorded.</summary>
    public void OpenFile(string path)
    {
        if (!File.Exists(path))
        {
            Log.Error("File not found: " + path);
            return;
        }

        Log.Info("Opening file: " + path);
        try
        {
            fileMessages = new MessageList(ReadLines(path));
        }
        catch (Exception error) when (IsFileError(error))
        {
            DisplayStatus($"Could not read {path}: {error.Message}");
            return;
        }

        liveFeed = false;
        ShowCurrentList();
    }

    public void StartLiveFeed()
    {
        liveFeed = true;
        ShowCurrentList();
        DisplayStatus("Live feed started");
    }

    /// <param name="previous">Whether the file begins with the messages that the console already holds.</param>
    /// <returns>Whether a new recording is open now.</returns>
    public bool StartRecordingLog(bool previous)
    {
        if (IsRecording)
        {
            DisplayStatus("Already in record");
            return false;
        }

        var name = (previous ? "Log " : "Partial ") + Clock.Now.ToString("yy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture) + ".log";
        try
        {
            var file = new FileStream(
                Path.Combine(AppInfo.PersistentDataPath, name),
                FileMode.Create,
                FileAccess.Write,
                LogFileShare,
                bufferSize: 0
            );
            // This encoding replaces an unpaired surrogate; the default encoding would throw.
            logWriter = new StreamWriter(file, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false));
            if (previous)
                allMessages.list.ForEach(line => logWriter.WriteLine(line.message));
            logWriter.AutoFlush = true;
        }
        catch (Exception error) when (IsFileError(error))
        {
            CloseRecording();
            DisplayStatus($"Could not record to {name}: {error.Message}");
            return false;
        }

        TesterGUIDocumentHandler.Instance.onApplicationQuitEvent += Finish;
        DisplayStatus($"Wrote {allMessages.Count} messages to {name}, will carry on writing");
        return true;
    }

    public void StopRecordingLog()
    {
        DisplayStatus(IsRecording ? "Stopped recording log." : "Was stopped already.");
        CloseRecording();
    }

    /// <summary>Ends a recording with a final line that marks a normal exit.</summary>
    public void Finish()
    {
        Record("Log closed normally");
        CloseRecording();
    }

    private void OnLogged(string text, string stackTrace, LogType type) => HandleLog(text, stackTrace, (EngineLogType)type);

    private void Record(string text)
    {
        try
        {
            logWriter?.WriteLine(text);
        }
        catch (Exception error) when (IsFileError(error))
        {
            CloseRecording();
            // A message that is logged from a log listener never reaches the console.
            DisplayStatus($"Recording stopped: {error.Message}");
        }
    }

    private void CloseRecording()
    {
        if (logWriter is not { } writer)
            return;
        logWriter = null;
        TesterGUIDocumentHandler.Instance.onApplicationQuitEvent -= Finish;
        // Every line was flushed when it was written; closing the file itself can't repeat a failed write.
        writer.BaseStream.Dispose();
    }

    private void Filter(MessageList source, MessageList target)
    {
        target.Clear();
        foreach (var message in source.list.Where(filter.ShouldDisplayMessage))
            target.Add(message);
    }

    private void ShowCurrentList()
    {
        if (filtersEnabled && liveFeed)
            FilterIncomingMessages();
        else if (filtersEnabled)
            FilterFileMessages();
        SetListView(GetList());
    }

    private static string[] ReadLines(string path)
    {
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, LogFileShare));
        var lines = new List<string>();
        while (reader.ReadLine() is { } line)
            lines.Add(line);
        return [.. lines];
    }

    private static bool IsFileError(Exception error) => error is IOException or UnauthorizedAccessException;

    private void DisplayStatus(string text) => (service ??= TesterGUIService.Current)?.DisplayStatus(text);
}
