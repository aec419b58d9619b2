using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;
using Driftrow.StandIns;
using Norvella.Utility;

namespace Driftrow.Tests.TesterPanel;

/// <summary>The app as the program starts it, by default as the tester build and without a scene.</summary>
internal sealed class PanelApp : IDisposable
{
    public HeadlessApp App { get; private set; } = new();

    public bool IsTesterBuild { get; init; } = true;

    public bool WithGame { get; init; }

    public bool OnlyCoreServices { get; init; }

    /// <summary>The members of the panel's configuration node, in place of the shipped tester settings.</summary>
    public string? Settings { get; init; }

    /// <summary>Types of the test that take part, such as pages.</summary>
    public Type[] Types { get; init; } = [];

    public Action<Phone>? Prepare { get; init; }

    public List<string> Logged { get; } = [];

    public TesterGUIService Service => TesterGUIService.Current!;

    public OutputPanel Console => Service.console;

    public Canvas Document => TesterGUIDocumentHandler.Instance.Doc!;

    public string Text => App.ScreenText;

    public string Status => Document.Find<UiElement>(UIObjectNames.StatusBar)!.Caption;

    /// <summary>The console's rows that exist now, from the top.</summary>
    public List<Label> Rows => Document.GetInChildren<VirtualList>()!.GetAllInChildren<Label>();

    public List<string> RowTexts => Rows.ConvertAll(static row => row.Text);

    public PanelApp Start()
    {
        App.Host.Log.Logged += (text, _, _) => Logged.Add(text);
        var options = AppOptions.Unattended with { Prepare = PreparePhone };
        if (WithGame)
        {
            App.StartGame(options);
            return this;
        }

        AppStart.Run(options with { FirstScene = null });
        ReflectionUtility.UseTypes(ReflectionUtility.Types.Where(TakesPart).Concat(Types));
        _ = Core.IsInitialized;
        App.Run(0.5);
        return this;
    }

    public void Restart()
    {
        App = App.Restart();
        Start();
    }

    /// <summary>Shows the panel, and opens a page and the sections within it.</summary>
    public PanelApp Open(params string[] sections)
    {
        Service.Show();
        App.Step(2);
        Click(sections);
        return this;
    }

    /// <summary>Opens a page above an empty console. No service runs that would log meanwhile.</summary>
    public static PanelApp Quiet(params string[] sections)
    {
        var panel = new PanelApp { OnlyCoreServices = true }
            .Start()
            .Open(sections);
        panel.Console.Clear();
        return panel;
    }

    /// <summary>Scrolls to controls of the page column and clicks them. Of several alike, the last one is taken.</summary>
    public void Click(params string[] texts)
    {
        foreach (var text in texts)
            Click(Control(text));
    }

    public void Click(UiElement control)
    {
        control.GetInParents<ScrollView>()?.ScrollIntoView(control);
        App.Step();
        App.ClickOn(control);
    }

    public UiElement Control(string text) =>
        Document
            .Find<UiElement>(UIObjectNames.ToolbarPanelName)!
            .GetAllInChildren<UiElement>()
            .FindLast(element => element is Button or Toggle or TextField or DropDown && element.Caption == text)
        ?? throw new InvalidOperationException($"No control reads '{text}':\n{Text}");

    public T Find<T>(string name)
        where T : UiElement =>
        Document.GetAllInChildren<T>().FindLast(element => element.Object.Name == name)
        ?? throw new InvalidOperationException($"No '{name}':\n{Text}");

    public void Write(params string[] lines)
    {
        Array.ForEach(lines, EngineLog.Info);
        App.Step();
    }

    public void Dispose() => App.Dispose();

    private bool TakesPart(Type type) =>
        !OnlyCoreServices
        || type.IsAbstract
        || !typeof(ICoreService).IsAssignableFrom(type)
        || type == typeof(FrameHostService)
        || type == typeof(Norvella.Input.InputService)
        || type.Assembly == typeof(TesterGUIService).Assembly;

    private void PreparePhone(Phone phone)
    {
        Application.IsTesterBuild = IsTesterBuild;
        Preferences.SetInt("_game_sessionCount", 2);
        if (Settings != null)
        {
            var enabled = Settings.Contains("generalConfiguration", StringComparison.Ordinal)
                ? ""
                : "\"generalConfiguration\":{\"disableTesterGUI\":false},";
            ResourceStore.Register("Core/tester-config", $"{{\"TesterGUIConfigNode\":{{{enabled}{Settings}}}}}");
        }

        Prepare?.Invoke(phone);
    }
}
