using Driftrow.Engine;
using Norvella.Advertisements.Configuration;
using Norvella.Advertisements.UserJourney;
using Norvella.Attribution;
using Norvella.Privacy;
using Norvella.Utility;

namespace Norvella.Advertisements;

/// <summary>Holds a controller for each ad unit, and notifies all of them of full-screen ads.</summary>
[RequiredServices]
[InitializeAfterServices(typeof(IFrameHostService), typeof(IAttributionService), typeof(IConsentService), typeof(IUserJourneyService))]
public sealed partial class AdvertisementsService : IAdvertisementsService
{
    private AdvertisementsConfigNode configNode = null!;
    private Dictionary<Type, IAdUnitControllerBase>? controllerDict;

    public bool IsInitialized { get; private set; }

    public Action<IAdImpressionInfo>? AdImpression { get; set; }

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
        if (configNode.adUnitConfigs.Count == 0)
        {
            Log.InfoFormat("[{0}] No ad unit configurations found, creating defaults", nameof(AdvertisementsService));
            configNode.InitializeTypes();
        }

        controllerDict = [];
        foreach (var resultType in GetAdResultTypes())
            AddController(resultType, controllerDict);
        IsInitialized = true;
        if (Core.GetService<IFrameHostService>() is { } frameHost)
            frameHost.ApplicationQuit += Deinitialize;
    }

    public void Deinitialize()
    {
        foreach (var controller in controllerDict?.Values.ToList() ?? [])
            Guard.Run(controller.Deinitialize, controller);
    }

    /// <summary>Returns the controller of an ad unit, initialising the service first if necessary.</summary>
    public IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult
    {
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
}
