/*
 * Builds a live view of one ad unit for the tester page. The constructor adds a label, two buttons
 * and a status line for each provider, then fills in the title and the active provider through
 * Refresh. After that, timers poll the controller and the providers while the section is expanded,
 * so the view needs no state events.
 */
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Norvella.Advertisements;

namespace Norvella.TesterGUI.Advertisements;

/// <summary>
/// Shows an ad unit's current provider and the state of each provider. The buttons call a provider directly, bypassing the selector.
/// </summary>
public sealed class AdUnitControllerStatus<T> : IVisualElement
    where T : class, IAdResult
{
    /// <summary>
    /// Differs from the default placement used by the controller's own buttons, so direct provider
    /// calls can be told apart.
    /// </summary>
    private const string Placement = "testergui";
    private const int StatusRefreshTime = 100;
    private const float LabelOpacity = 0.7f;
    private const float ButtonGap = 5;
    private const float SpaceBelowProvider = 30;

    private static readonly BoxLook selected = new() { Fill = new Color(0.6f, 0.3f, 0.7f, 0.8f) };

    private readonly string adUnitName = typeof(T)
        .Name.Replace("Result", "", StringComparison.Ordinal)
        .Replace("Ad", "", StringComparison.Ordinal)[1..];

    private readonly IElementFactory factory;
    private readonly IAdUnitController<T> controller;
    private readonly Label controllerLine;
    /// <summary>
    /// Filled only by AddProvider; Refresh walks it to move the highlight.
    /// </summary>
    private readonly Dictionary<IAdUnitProvider<T>, Label> providerLabels = [];

    public AdUnitControllerStatus(IElementFactory parent, IAdUnitController<T> controller)
    {
        this.controller = controller;
        // The title starts empty because Refresh writes it.
        factory = parent.GetSubFactory("");
        controllerLine = factory.AddLabel("Controller status:");
        // The provider list is read once, so a provider that joins later gets no row. This must
        // come before Refresh, which highlights the labels made here.
        foreach (var provider in controller.Providers)
            AddProvider(provider);
        Refresh();
        factory.ExecuteEvery(Refresh, StatusRefreshTime, onlyWhenExpanded: true);
    }

    public UiElement GetVisualElement() => factory.Content;

    private void AddProvider(IAdUnitProvider<T> provider)
    {
        var label = providerLabels[provider] = factory.AddLabel(NameOf(provider));
        label.Alpha = LabelOpacity;
        label.Width = Length.Percent(75);
        label.Margin = new Edges(Left: -2, Top: 0, Right: 0, Bottom: 0);
        var buttons = factory.AddRow();
        buttons.Content.Gap = ButtonGap;
        buttons.AddButton("Prepare", () => provider.Prepare(Placement));
        buttons.AddButton("Show", () => provider.Show(Placement));
        var status = factory.AddLabel("Status: ");
        status.Margin = new Edges(Left: 0, Top: 0, Right: 0, SpaceBelowProvider);
        // Each provider has its own timer, since Refresh updates only the title, the highlight and
        // the controller line.
        factory.ExecuteEvery(
            () => status.Text = $"   Status: [{provider.State}]\n   [Ready:{provider.IsReady}]",
            StatusRefreshTime,
            onlyWhenExpanded: true
        );
    }

    private void Refresh()
    {
        // Read once, so the title, the highlight and the text below describe the same provider
        // even if the controller switches meanwhile.
        var current = controller.CurrentProvider;
        // Not controller.IsReady, which logs a line on every refresh while there is no provider.
        var isReady = current is { IsReady: true };
        factory.Text = $"Controller Status {adUnitName} {(isReady ? "Ready" : "")}";
        // With no current provider nothing compares equal, so every label loses its highlight.
        foreach (var (provider, label) in providerLabels)
            label.Look = provider == current ? selected : BoxLook.None;
        controllerLine.Text =
            current == null
                ? $"No active provider: [Null] [State:{controller.State}]"
                : $"Active provider: [{NameOf(current)}]\n[Ready:{isReady}] [State:{controller.State}]";
    }

    /// <summary>
    /// For the Banner unit, a class called DemoBannerProvider would be shown as Demo.
    /// </summary>
    private string NameOf(IAdUnitProvider<T> provider) =>
        provider.GetType().Name.Replace("Provider", "", StringComparison.Ordinal).Replace(adUnitName, "", StringComparison.Ordinal);
}
