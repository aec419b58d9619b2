/*
 * Finds controller classes and selectors by closing generic types over an ad unit's result
 * interface. AddController fills the dictionary it is given, while GetSelector builds a selector
 * from the class named in the settings.
 */
using Norvella.Advertisements.Configuration;
using Norvella.Utility;

namespace Norvella.Advertisements;

// Controllers and selectors are found by type, so that a module brings its own by being there.
public sealed partial class AdvertisementsService
{
    /// <exception cref="InvalidOperationException">The configuration names no selector that exists.</exception>
    public ISelector<T> GetSelector<T>() where T : class, IAdResult
    {
        // Needs the configNode that Initialize sets. Both a null type and an instance that is no
        // ISelector of T end in the exception below.
        var type = configNode.GetSelectorTypeForAdUnit<T>();
        if (type == null) Log.ErrorFormat("[Advertisements:{0}] NO SELECTOR TYPE FOUND for {1}.", nameof(GetSelector), typeof(T).Name);
        else if (ReflectionUtility.CreateInstance(type.MakeGenericType(typeof(T))) is ISelector<T> selector) return selector;
        throw new InvalidOperationException(
            $"[{nameof(AdvertisementsService)}:{nameof(GetSelector)}] Failed creating selector instance of '{type?.Name}'. " +
            $"Please ensure selector type is set to {SelectorTypes.Pattern}");
    }

    private static List<Type> FindControllerTypes(Type resultType) =>
        ReflectionUtility.GetInheritingTypes(typeof(AdUnitController<>).MakeGenericType(resultType)).ToList();

    private static void AddController(Type resultType, Dictionary<Type, IAdUnitControllerBase> controllers)
    {
        var types = FindControllerTypes(resultType);
        if (types.Count > 1)
        {
            Log.InfoFormat(
                "[{0}:{1}] Multiple controller types found for {2},", nameof(AdvertisementsService), nameof(Initialize), resultType.Name);
        }

        // The first class found wins. The list has an entry because GetAdResultTypes leaves out
        // interfaces without a controller class.
        var controller = (IAdUnitControllerBase)ReflectionUtility.CreateInstance(types[0])!;
        // Add throws on a second controller for the same result type, so each type may be passed
        // in only once.
        controllers.Add(resultType, controller);
        controller.Initialize();
    }
}
