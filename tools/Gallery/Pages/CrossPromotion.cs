/*
 * Shows each kind of cross-promotion ad, and the store calls behind them, on top of the first
 * scene. Most pages pass an action to WhenAdAvailable, which loads the scene and starts a
 * coroutine that holds the action back until the player exists and the service has an ad for the
 * unit. Pages that need certain games on the phone install them before that wait begins. Mock is
 * the exception: it builds its own panel and waits for nothing.
 */
using System.Collections;
using Driftrow.Content.Interface;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Driftrow.StandIns;
using Norvella;
using Norvella.CrossPromo;
using Norvella.CrossPromo.Android;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Gallery.Pages;

/// <summary>The cross-promotion ads, served by the backend through the SDK.</summary>
public static class CrossPromotion
{
    public const double Seconds = 5;

    private const string Gullpost = "com.vexmoor.gullpost";

    public static void Banner() => Show(AdUnit.Banner);

    public static void Interstitial() => Show(AdUnit.Interstitial);

    public static void Rewarded() => Show(AdUnit.Rewarded);

    /// <summary>The ad for three games. It comes first here because the queue skips the games installed below.</summary>
    public static void Split()
    {
        Phone.Current.Store.Install(Gullpost);
        Phone.Current.Store.Install("com.vexmoor.lanternreef");
        Show(AdUnit.Interstitial);
    }

    public static void Catalog()
    {
        Phone.Current.Store.Install(Gullpost);
        Show(AdUnit.MoreGames);
    }

    public static void Screen() => WhenAdAvailable(AdUnit.EmbeddedSquare, MoreGamesScreen.Open);

    /// <summary>
    /// No banner is shown here; its availability merely signals that the service is ready before
    /// the store opens.
    /// </summary>
    public static void Store() =>
        WhenAdAvailable(AdUnit.Banner, static () => AndroidStore.OpenStore(Gullpost, "com.android.vending", null));

    public static void Launch() => WhenAdAvailable(AdUnit.Banner, static () => AndroidStore.OpenAppDirectly(Gullpost));

    public static void Mock()
    {
        Scenes.Load(SceneCatalog.First);
        var document = Make<Canvas>("More Games Mock").WithLook(Style.ShadeOverGame);
        document.AsSystemView(AdScreen.Order);
        document
            .Put(
                RibbonPanel(
                    "More games",
                    Text("A placeholder for the page.", Style.Heading, TextAlign.Center),
                    TextButton("Hide", Style.Blue, null)
                )
            )
            .Wide(860)
            .At(Anchors.Center);
        // The component sits on the canvas object, and its click handler just writes to the log.
        document.Object.Add<FullScreenHideMoreGamesMock>().Clicked += static () => EngineLog.Info("The More Games mock was clicked.");
    }

    /// <summary>
    /// The wait has already found the service and an ad for this unit, which is why neither result
    /// is checked for null.
    /// </summary>
    private static void Show(AdUnit unit) => WhenAdAvailable(unit, () => Core.GetService<CrossPromoService>()!.GetAd(unit)!.Show());

    private static void WhenAdAvailable(AdUnit adUnit, Action action)
    {
        Scenes.Load(SceneCatalog.First);
        var runner = new SceneObject("Gallery Page");
        // The wait may outlast the scene it began in; without this, a scene change would remove
        // the runner and the action would not run.
        Scenes.KeepAcrossScenes(runner);
        runner.Add<CoroutineHost>().StartRoutine(Run());

        IEnumerator Run()
        {
            // While the service is missing, the comparison is null == true, which is false, so the
            // wait goes on. There is no time limit: if no ad arrives, the action does not run.
            yield return Wait.Until(() => Player.instance != null && Core.GetService<CrossPromoService>()?.IsAdAvailable(adUnit) == true);
            action();
        }
    }

    /// <summary>
    /// Adds nothing of its own; it exists because a routine needs a component to run on.
    /// </summary>
    private sealed class CoroutineHost : Component;
}
