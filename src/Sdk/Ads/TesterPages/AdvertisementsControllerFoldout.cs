/*
 * Builds the tester section of one ad unit: buttons that call its controller, a log of calls and
 * callbacks, and a live status view. The controller is fetched before the constructor body runs.
 * Without one, the buttons and log still appear, but the section has no status and the buttons
 * only log. With one, the title follows StateChanged until the section is destroyed.
 */
using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella.Advertisements;
using Norvella.Advertisements.Configuration;

namespace Norvella.TesterGUI.Advertisements;

/// <summary>A tester section that calls one ad unit's controller as the game does, and logs the results.</summary>
public sealed class AdvertisementsControllerFoldout<T> : IVisualElement
    where T : class, IAdResult
{
    private const string Placement = AdUnitController<T>.DefaultPlacement;
    private const float OptionalOpacity = 0.8f;

    private readonly string nameString;
    private readonly IElementFactory factory;
    private readonly ILogFoldout logPanel;
    /// <summary>
    /// GetAdUnitController initialises the service if needed, so opening the page can start the ad
    /// units. Null if there is no service or no controller for T.
    /// </summary>
    private readonly IAdUnitController<T>? controller = Core.GetService<IAdvertisementsService>()?.GetAdUnitController<T>();

    public AdvertisementsControllerFoldout(IElementFactory page, string nameString)
    {
        this.nameString = nameString;
        factory = page.GetSubFactory(nameString);
        logPanel = factory.GetLogFoldout("Logs");
        if (controller == null)
            Log.Error($"[{GetType().Name}:{typeof(T).Name}] Controller was not returned");
        AddButtons();
        factory.Add(logPanel.GetViewElement());
        if (controller == null)
            return;
        controller.StateChanged += UpdateTitle;
        // Without this, the controller's event would keep the destroyed section reachable and go
        // on updating its title.
        factory.Destroyed += () => controller.StateChanged -= UpdateTitle;
        // The event reports only changes, so the first title must be set by hand.
        UpdateTitle(controller.State);
        factory.Add(new AdUnitControllerStatus<T>(factory, controller).GetVisualElement());
    }

    /// <summary>
    /// The invariant culture keeps a decimal point on every device: 3.14159 gives (t=3.14s).
    /// </summary>
    private static string TimeText => string.Create(CultureInfo.InvariantCulture, $"(t={Clock.Realtime:F2}s)");

    public UiElement GetVisualElement() => factory.Content;

    private void AddButtons()
    {
        // A unit without an entry gets default settings here, and so shows auto prepare as
        // enabled.
        var config = Core.Config.GetConfigNode<AdvertisementsConfigNode>(AdvertisementsConfigNode.ConfigKey).GetConfigForAdUnit<T>();
        AddButton("Show()", $"Called: Show(OnShowResult,\"{Placement}\");", () => controller?.Show(OnShowResult, Placement));
        var prepare = AddButton(
            "Prepare()",
            $"Called: .Prepare(OnPrepare,\"{Placement}\");",
            () => controller?.Prepare(OnPrepare, Placement)
        );
        factory.AddLabel("Auto prepare: " + (config.autoPrepare ? "Enabled" : "Disabled"));
        // Faded but still usable, since the unit already loads its ads without this button.
        if (config.autoPrepare)
            prepare.Alpha = OptionalOpacity;
        // Works because the page passes the name from the same attribute; only the banner unit
        // gets the two buttons below.
        if (nameString != AdUnitNameAttribute.Of(typeof(IBannerAdResult)))
            return;
        factory.AddLabel("Hide:");
        AddButton("Hide()", "Called: Hide();", () => (controller as IBannerController)?.Hide());
        AddButton("Destroy()", "Called: Destroy()", () => (controller as IBannerController)?.Destroy());
    }

    private Button AddButton(string label, string sent, Action call) =>
        factory.AddButton(
            label,
            () =>
            {
                // Logged before the call, so a callback that arrives during it appears after its
                // request.
                logPanel.LogSent(sent);
                call();
            }
        );

    /// <summary>
    /// The state argument only fits the event's signature; readiness is read from the controller.
    /// That is not null here, as the constructor subscribes after its null check.
    /// </summary>
    private void UpdateTitle(AdState state) => factory.Text = $"{nameString} {(controller!.IsReady ? "Ready" : "")}";

    private void OnPrepare(bool isReady) => logPanel.LogIncoming($"PrepareResult Callback for {nameString} Ready : {isReady} {TimeText}");

    /// <summary>
    /// Only results that also implement IRewardedAdResult have a reward to report.
    /// </summary>
    private void OnShowResult(T result) =>
        logPanel.LogIncoming(
            result is IRewardedAdResult rewarded
                ? $"ShowResult Callback: {nameString} WasRewarded:{rewarded.WasRewarded} Result: {result} {TimeText}"
                : $"ShowResult Callback for {nameString} Result: {result} {TimeText}"
        );
}
