/*
 * Offers recording, replay and the return to live output, all carried out by the output panel of
 * the tester service. FillContent stores the service, creates the buttons and lists the log files
 * found below the persistent data folder. UpdateButtons repeatedly derives from the panel's state
 * which buttons can be pressed. The list is read while the page is built, so files created later
 * are not in it.
 */
using System.IO;

namespace Norvella.TesterGUI;

/// <summary>The page that records the console to files and replays them.</summary>
[DefaultVisibility(false)]
public sealed class ConsoleLogReplayFoldout : ITesterGUIFoldout
{
    private const int CollapseAtFileCount = 10;
    private const int LongNameLength = 20;
    private const float FileOutdent = 30;

    /// <summary>
    /// Skipping reparse points keeps the search from following links out of the folder or in
    /// circles. Setting the attributes replaces the default, which would skip hidden and system
    /// files.
    /// </summary>
    private static readonly EnumerationOptions recursiveSearch = new()
    {
        RecurseSubdirectories = true,
        AttributesToSkip = FileAttributes.ReparsePoint,
    };

    private TesterGUIService service = null!;

    public string Name => "Console Log Files";

    private OutputPanel Output => service.console;

    public void FillContent(IElementFactory factory)
    {
        // The polling below is attached to the section, so without one nothing is built.
        if (factory.Foldout is not { } foldout)
            return;
        service = TesterGUIService.Current!;
        factory.AddLabel("Record control");
        var saveAndRecord = factory.AddButton("Save current and record", () => Record(previous: true)).WithClass(UIStyles.confirmButton);
        var record = factory.AddButton("Record from now on", () => Record(previous: false)).WithClass(UIStyles.confirmButton);
        var stop = factory.AddButton("Stop and back to live", Stop);
        var marker = factory.AddButton("Log a marker", static () => EngineLog.Info($"[Manual log marker placed] {Clock.Now}"));
        // The method group evaluates Output right here, not at the click, so service must already
        // be set.
        var live = factory.AddButton("Switch to live console", Output.StartLiveFeed).WithClass(UIStyles.cancelButton);
        live.Interactable = false;
        AddFileList(factory.AddSubFactory("Log files"));

        // Poll the console's state: a recording outlives this page, and an error or a clean-up can also end it.
        UpdateButtons();
        foldout.Every(0, UpdateButtons);

        void UpdateButtons()
        {
            record.Interactable = !Output.IsRecording;
            saveAndRecord.Interactable = !Output.IsRecording;
            marker.Interactable = Output.IsRecording;
            stop.Interactable = Output.IsRecording;
            // Latches: the button starts disabled and stays usable once the feed has been seen to
            // be not live.
            live.Interactable |= !Output.liveFeed;
        }
    }

    private void Record(bool previous)
    {
        if (Output.StartRecordingLog(previous))
            EngineLog.Info("Started writing log");
    }

    private void Stop()
    {
        Output.StopRecordingLog();
        Output.StartLiveFeed();
    }

    private void AddFileList(IElementFactory list)
    {
        var folder = AppInfo.PersistentDataPath;
        var files = Directory.GetFiles(folder, "*.log", recursiveSearch);
        // The buttons have a negative left margin, so the column is padded by the same amount.
        var column = UiBuilder.Column().Spaced(Theme.Gap).Padded((FileOutdent, 0, 0, 0));
        list.Add(column);
        foreach (var path in files)
        {
            // Only the file name is shown, so files of the same name in different subfolders look
            // alike; the callback keeps the full path.
            var name = Path.GetFileName(path);
            var button = list.AddButtonTo(name, () => Replay(path), column).WithMargin((-FileOutdent, 0, 0, 0));
            // A name of 20 characters still gets the larger size, one of 21 the smaller.
            button.GetInChildren<Label>(includeInactive: true)!.FontSize = name.Length > LongNameLength ? 9 : 11;
        }

        list.AddLabel($"Found {files.Length} *.log files in {folder}");
        // Nine files leave the list open, ten collapse it.
        list.IsExpanded = files.Length < CollapseAtFileCount;
    }

    private void Replay(string path)
    {
        service.DisplayStatus("Loading " + path);
        Output.OpenFile(path);
    }
}
