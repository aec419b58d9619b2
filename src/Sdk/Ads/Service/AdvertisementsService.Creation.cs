/*
 * Creates what the ad service finds by type: a controller for each result interface, and a
 * selector on request. AddController gets an instance from CreateController, stores it under its
 * result type and then initialises it. Guard.Run wraps construction and initialisation, so a
 * failure in one unit does not stop the next. GetSelector throws when it has nothing to return.
 */
using Driftrow.Engine;
using Norvella.Advertisements.Configuration;
using Norvella.Utility;

namespace Norvella.Advertisements;

// Controllers and selectors are discovered by reflection, so modules need not register theirs.
public sealed partial class AdvertisementsService
{
    /// <exception cref="InvalidOperationException">The configuration names no selector that exists.</exception>
    public ISelector<T> GetSelector<T>()
        where T : class, IAdResult
    {
        // Initialize sets configNode, so it must have run first. A null type is logged and then
        // reaches the throw below, where its name is blank.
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

    private static List<Type> FindControllerTypes(Type resultType) =>
        ReflectionUtility.GetInheritingTypes(typeof(AdUnitController<>).MakeGenericType(resultType)).ToList();

    private static void AddController(Type resultType, Dictionary<Type, IAdUnitControllerBase> controllers)
    {
        if (CreateController(resultType) is { } controller)
        {
            // Stored before Initialize runs, so a controller whose initialisation fails can still
            // be looked up.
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
        // The list has an entry because GetAdResultTypes keeps only interfaces with a controller
        // class; of several, the first one found is used. An instance of an unsuitable type
        // becomes null through the as cast, and AddController then logs that no controller was
        // created.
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
}
