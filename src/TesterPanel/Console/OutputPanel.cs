namespace Norvella.TesterGUI;

/// <summary>The panel's console. This part captures the engine's log into bounded lists, and filters them.</summary>
public sealed partial class OutputPanel : IGetViewElement
{
    private const int MinMessagesToHalve = 30;

    private static readonly PerHost<MessageList> all = new(static () => new MessageList([]));

    private readonly TesterGUIConfigNode config = TesterGUIConfigNode.Current;
    private readonly IElementFactory factory;
    private readonly MessageList filteredMessages;
    private readonly MessageList filteredFileMessages = new([]);
    private readonly ConsoleMessageFilter filter = new();
    private MessageList fileMessages = new([]);
    private bool filtersEnabled;
    private int messageSequenceNumber;
    private bool refreshRequested;
    private bool scrollNeeded;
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

    private void OnLogged(string text, string stackTrace, LogType type) => HandleLog(text, stackTrace, (EngineLogType)type);

    private void DisplayStatus(string text) => (service ??= TesterGUIService.Current)?.DisplayStatus(text);
}
