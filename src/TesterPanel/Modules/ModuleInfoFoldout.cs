/*
 * Lists the modules in value boxes and, on request, rewrites the boxes with the backend's verdict.
 * FillContent creates the buttons and boxes and stores each box under its module id.
 * CheckForUpdates sends the same module list through VersionChecker and passes the records to
 * ProcessResponse, which finds the boxes by id and lets ShowStatus change them. The two fields
 * refer to the elements of the latest FillContent, so that must run first.
 */
using System.Threading.Tasks;
using Norvella.ModuleInfo;

namespace Norvella.TesterGUI;

/// <summary>The page that lists the SDK's modules, and checks the backend for newer versions.</summary>
public sealed class ModuleInfoFoldout : ITesterGUIFoldout
{
    private const int MinWeeksToShowAge = 5;

    /// <summary>
    /// Boxes by module id, the key that the backend's records are matched on.
    /// </summary>
    private readonly Dictionary<string, ModuleBox> moduleElementDict = [];
    private Button updateButton = null!;

    public string Name => "Core Module Versions";

    public void FillContent(IElementFactory factory)
    {
        // One list serves the copy button, the update check and the boxes, so all three cover the
        // same modules.
        var modules = CoreModuleInfo.ModulesSorted.ToList();
        factory.AddButton(
            "Copy versions to clipboard",
            () =>
            {
                Clipboard.Text =
                    "Core Module Versions:\n"
                    + string.Concat(modules.Select(static module => $"{module.displayName} : {VersionOf(module)}\n"));
                EngineLog.Info("Module versions Copied to clipboard:\n");
            }
        );
        // The task is discarded, so nobody awaits it; CheckForUpdates catches the request's
        // exceptions itself and shows them in the caption.
        updateButton = factory.AddButton("Check online for updates", () => _ = CheckForUpdates(modules, factory));
        // Drops the boxes of an earlier show, which belong to elements that are no longer in use.
        moduleElementDict.Clear();
        foreach (var module in modules)
            moduleElementDict[module.id] = new ModuleBox(factory.AddCopiableValue(module.displayName, $"{module.id} {VersionOf(module)}"));
    }

    /// <summary>Shows each module's status in its box, one at a time. Stops if the panel is hidden meanwhile.</summary>
    public async Task ProcessResponse(List<CoreModuleDataWithStatus> records, IElementFactory factory)
    {
        foreach (var record in records)
        {
            // Checked before each record, because the panel can be hidden during the delay below.
            if (!factory.Content.IsAlive())
                return;
            try
            {
                // A record without an id, or for a module that has no box here, is skipped without
                // a delay.
                if (record.moduleId == null || !moduleElementDict.TryGetValue(record.moduleId, out var box))
                    continue;
                ShowStatus(box, record, factory);
                await Clock.Delay(Chance.Next(5, 20));
            }
            catch (Exception error)
            {
                Log.ErrorFormat("[TesterGUI:ModuleInfoFoldout] Exception when processing module status {0}", error);
            }
        }

        if (factory.Content.IsAlive())
            updateButton.Object.SetActive(false);
    }

    /// <summary>
    /// Gives "5.1.0" for a public stream and "5.1.0 / beta" for a stream named beta.
    /// </summary>
    private static string VersionOf(CoreModuleData module) =>
        module.IsPublicStream ? $"{module.Version}" : $"{module.Version} / {module.subscriptionStream}";

    private static void ShowStatus(ModuleBox box, CoreModuleDataWithStatus record, IElementFactory factory)
    {
        var element = box.Element;
        box.Value.Object.SetActive(false);
        // A module with an issue gets the details in the status colour at full opacity. One
        // without is dimmed and shrunk to a single line, with its version moved into the title.
        if (record.status != 0)
        {
            factory.AddLabelTo(record.statusDetails ?? "", element).Color = ColorOf(record.status);
            element.Alpha = 1;
        }
        else
        {
            box.CopyButton.Object.SetActive(false);
            box.Title.Text += $" [{record.currentVersion}] (No known major issues)";
            box.Title.SetFontSize(8).SetColor(UIStyles.normalColor);
            element.SetOpacity(0.4f).Padding = element.Padding with { Top = 0, Bottom = 0 };
        }

        // An up-to-date module gets no line about newer versions.
        if (record.newerPublicVersionsCount < 1)
            return;
        // Whole weeks between the two releases, rounded down: 38 days give 5 and are shown, 34
        // days give 4 and are left out.
        var weeks = (int)Math.Floor((record.latestNewerPublicVersionReleaseDate - record.currentVersionReleaseDate).TotalDays / 7);
        var age = weeks >= MinWeeksToShowAge ? $" ({weeks} weeks older than newest) " : "";
        var behind = factory.AddLabelTo($"Module is {record.newerPublicVersionsCount} versions behind{age}", element);
        // Matches the title, which was made smaller above for a module without issues.
        if (record.status == 0)
            behind.FontSize = box.Title.FontSize;
    }

    private static Color ColorOf(int status) =>
        status switch
        {
            1 or 2 => UIStyles.warningColor,
            3 => UIStyles.errorColor,
            _ => Color.White,
        };

    private async Task CheckForUpdates(List<CoreModuleData> modules, IElementFactory factory)
    {
        // Keep a reference to the label: the button is destroyed if the panel is hidden before the response arrives.
        var caption = updateButton.GetInChildren<Label>(includeInactive: true)!;
        caption.Text = "Awaiting response....";
        try
        {
            // Null stands for an error status or an unreadable body. A request that got no
            // response throws instead and ends in the catch below. In both cases the button stays
            // visible, so the user can try again.
            if (await new VersionChecker().CheckModules(modules) is { } records)
            {
                await ProcessResponse(records, factory);
                return;
            }

            caption.Text = "No response";
            Log.Error("No response from installer backend.");
        }
        catch (Exception error)
        {
            caption.Text = "Exception while getting response.";
            Log.InfoFormat("[TesterGUI:ModuleInfoFoldout] {0}", error.Message);
        }
    }

    /// <summary>A value box and its parts: the title and the copy button above, the value below.</summary>
    private sealed class ModuleBox(UiElement element)
    {
        public UiElement Element => element;

        public Label Title { get; } = element.GetInChildren<Label>(includeInactive: true)!;

        public Button CopyButton { get; } = element.GetInChildren<Button>(includeInactive: true)!;

        /// <summary>
        /// The last label at the time of construction. The box must therefore be created before
        /// ShowStatus adds more labels to the element; afterwards the stored reference stays right.
        /// </summary>
        public Label Value { get; } = element.GetAllInChildren<Label>(includeInactive: true)[^1];
    }
}
