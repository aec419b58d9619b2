/*
 * Runs the ad units: it builds their controllers once, hands them out by result type, creates
 * selectors and passes events on. Initialize reads the settings, discovers the result interfaces
 * and fills controllerDict through AddController and CreateController. GetAdUnitController,
 * RaiseEvent and Deinitialize all work on that dictionary. Asking for a controller starts the
 * initialisation if needed, while GetSelector relies on it having run. Calls into controllers go
 * through Guard.Run, so one that fails does not keep the others from their turn.
 */
using Driftrow.Engine;
using Norvella.Advertisements.Configuration;
using Norvella.Advertisements.Events;
using Norvella.Advertisements.UserJourney;
using Norvella.Attribution;
using Norvella.Privacy;
using Norvella.Utility;

namespace Norvella.Advertisements;

/// <summary>
/// Holds a controller for each ad unit, and notifies all of them of full-screen ads. Controllers and selectors are found by reflection, so
/// modules need not register theirs.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IFrameHostService), typeof(IAttributionService), typeof(IConsentService), typeof(IUserJourneyService))]
public sealed class AdvertisementsService : IAdvertisementsService
{
    private AdvertisementsConfigNode configNode = null!;
    /// <summary>
    /// Null until Initialize starts to create controllers. The keys are result interfaces, such as
    /// IBannerAdResult, not controller classes.
    /// </summary>
    private Dictionary<Type, IAdUnitControllerBase>? controllerDict;

    public bool IsInitialized { get; private set; }

    public Action<IAdImpressionInfo>? AdImpression { get; set; }

    /// <summary>
    /// Receives true when a full-screen ad is shown and false when it is hidden. It is a delegate
    /// property, not an event, so listeners must subscribe with += to keep the others.
    /// </summary>
    public Action<bool>? FullscreenAdShown { get; set; }

    /// <summary>Returns the result interfaces that have a controller class, in discovery order.</summary>
    public static List<Type> GetAdResultTypes() =>
        ReflectionUtility
            .GetInheritingTypes(typeof(IAdResult), includeAbstract: true, includeInterfaces: true)
            .Where(type => type.IsInterface && FindControllerTypes(type).Count > 0)
            .ToList();

    public void Initialize()
    {
        if (IsInitialized)
            return;
        configNode = Core.Config.GetConfigNode<AdvertisementsConfigNode>(AdvertisementsConfigNode.ConfigKey);
        // The node's constructor fills the list itself, so it is empty here only if it was cleared
        // later or no result interface has a controller.
        if (configNode.adUnitConfigs.Count == 0)
        {
            Log.InfoFormat("[{0}] No ad unit configurations found, creating defaults", nameof(AdvertisementsService));
            configNode.InitializeTypes();
        }

        // Assigned before the loop: if a controller asks for another one while it initialises,
        // GetAdUnitController sees a dictionary and does not start Initialize again.
        controllerDict = [];
        foreach (var resultType in GetAdResultTypes())
            AddController(resultType, controllerDict);
        IsInitialized = true;
        // Later calls return at the top, so Deinitialize is not subscribed a second time.
        if (Core.GetService<IFrameHostService>() is { } frameHost)
            frameHost.ApplicationQuit += Deinitialize;
    }

    public void Deinitialize()
    {
        // The dictionary and IsInitialized keep their values, so controllers can still be fetched
        // afterwards and a new call to Initialize builds nothing.
        foreach (var controller in controllerDict?.Values.ToList() ?? [])
            Guard.Run(controller.Deinitialize, controller);
    }

    /// <summary>Returns the controller of an ad unit, initialising the service first if necessary.</summary>
    public IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult
    {
        // Tests the dictionary and not IsInitialized, which is still false while controllers are
        // being set up. A call at that time finds only the units added so far.
        if (controllerDict == null)
            Initialize();
        if (controllerDict!.GetValueOrDefault(typeof(T)) is IAdUnitController<T> controller)
            return controller;
        Log.InfoFormat(
            "[{0}:{1}] could not find an instance of controller for result type {2}",
            nameof(AdvertisementsService),
            nameof(GetAdUnitController),
            typeof(T).Name
        );
        return null;
    }

    public IAdUnitController<T>? GetController<T>()
        where T : class, IAdResult => GetAdUnitController<T>();

    /// <exception cref="InvalidOperationException">The configuration names no selector that exists.</exception>
    public ISelector<T> GetSelector<T>()
        where T : class, IAdResult
    {
        // The class comes back open, so it is closed over T before an instance is made. The
        // service keeps no reference to the selector; the caller owns it.
        var type = configNode.GetSelectorTypeForAdUnit<T>();
        if (type == null)
            Log.ErrorFormat("[Advertisements:{0}] NO SELECTOR TYPE FOUND for {1}.", nameof(GetSelector), typeof(T).Name);
        else if (ReflectionUtility.CreateInstance(type.MakeGenericType(typeof(T))) is ISelector<T> selector)
            return selector;
        throw new InvalidOperationException(
            $"[{nameof(AdvertisementsService)}:{nameof(GetSelector)}] Failed creating selector instance of '{type?.Name}'. "
                + $"Please ensure selector type is set to {SelectorTypes.Pattern}"
        );
    }

    /// <summary>Sends an event to every controller that handles it, then notifies the <see cref="FullscreenAdShown"/> listeners.</summary>
    public void RaiseEvent<TEvent>()
        where TEvent : IAdEvent, new()
    {
        var adEvent = new TEvent();
        // Handlers run before the listeners below, which are notified even when there is no
        // dictionary yet. The copy made by ToList keeps the loop valid if a handler causes a
        // controller to be added.
        foreach (var handler in controllerDict?.Values.OfType<IAdEventHandler<TEvent>>().ToList() ?? [])
        {
            Guard.Run(() => handler.OnAdEvent(adEvent), handler);
        }

        if (adEvent is FullscreenAdShownEvent)
            NotifyFullscreenListeners(true);
        if (adEvent is FullscreenAdHiddenEvent)
            NotifyFullscreenListeners(false);
    }

    private static void AddController(Type resultType, Dictionary<Type, IAdUnitControllerBase> controllers)
    {
        if (CreateController(resultType) is { } controller)
        {
            // The entry is made first, so a controller can be found during its own initialisation
            // and stays listed if that fails.
            controllers.Add(resultType, controller);
            // A unit with unusable settings has no ads, but the others keep theirs.
            Guard.Run(controller.Initialize, controller);
        }
        else
            Log.InfoFormat("[{0}] Controller not created for {1}", nameof(AdvertisementsService), resultType);

        if (controllers.Count == 0)
            Log.InfoFormat("[{0}] No suitable providers found", nameof(AdvertisementsService));
    }

    /// <returns>Null if the controller cannot be created; other units are not affected.</returns>
    private static IAdUnitControllerBase? CreateController(Type resultType)
    {
        var types = FindControllerTypes(resultType);
        if (types.Count > 1)
        {
            Log.InfoFormat(
                "[{0}:{1}] Multiple controller types found for {2},",
                nameof(AdvertisementsService),
                nameof(Initialize),
                resultType.Name
            );
        }

        IAdUnitControllerBase? controller = null;
        // Index 0 exists because GetAdResultTypes has dropped interfaces without a controller
        // class. The result is passed out through the captured variable, which stays null if
        // construction throws or the as cast does not fit.
        if (!Guard.Run(() => controller = ReflectionUtility.CreateInstance(types[0]) as IAdUnitControllerBase, types[0]))
        {
            Log.InfoFormat(
                "[{0}:{1}] Failed creating an instance of {2}",
                nameof(AdvertisementsService),
                nameof(Initialize),
                $"{nameof(AdUnitController<IAdResult>)}<{resultType.Name}>"
            );
        }

        return controller;
    }

    /// <summary>
    /// For IBannerAdResult this looks for classes that inherit AdUnitController closed over
    /// IBannerAdResult. GetAdResultTypes uses the same search as its filter, so both agree on which
    /// units exist.
    /// </summary>
    private static List<Type> FindControllerTypes(Type resultType) =>
        ReflectionUtility.GetInheritingTypes(typeof(AdUnitController<>).MakeGenericType(resultType)).ToList();

    private void NotifyFullscreenListeners(bool isShown) =>
        FullscreenAdShown.CallEach(
            isShown,
            error =>
                Log.ErrorFormat(
                    "[{0}:{1}] Exception while invoking event {2}.",
                    nameof(AdvertisementsService),
                    nameof(FullscreenAdShown),
                    error.Message
                )
        );
}
