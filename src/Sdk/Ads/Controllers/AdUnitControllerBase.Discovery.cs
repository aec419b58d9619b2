using Norvella.Utility;

namespace Norvella.Advertisements;

// Providers are discovered by reflection, so a module's providers need no registration.
public abstract partial class AdUnitControllerBase<T>
{
    private const string InitialPlacement = "initialPlacement";

    private List<IAdUnitProvider<T>> GetProviders()
    {
        var config = ConfigNode.GetConfigForAdUnit<T>();
        prepareOnFinished = config.AutoPrepareOnFinished;
        retryPrepareOnFailed = config.AutoPrepareOnPrepareFailed;
        var found = ReflectionUtility
            .GetInheritingTypes(typeof(IAdUnitProvider<T>))
            .Where(type => ConfigNode.useDummyProvidersOnDevice || !typeof(IDummyProvider).IsAssignableFrom(type))
            // Cross-promotion comes last: selectors take the first that is ready.
            .OrderBy(typeof(ICrossPromoProvider).IsAssignableFrom)
            .Select(Create)
            .OfType<IAdUnitProvider<T>>()
            .ToList();
        if (config.autoPrepare)
            _ = DelayedPrepare(InitialPlacement);
        return found;
    }

    private IAdUnitProvider<T>? Create(Type type)
    {
        try
        {
            var provider = (IAdUnitProvider<T>)ReflectionUtility.CreateInstance(type)!;
            provider.Initialize();
            return provider;
        }
        catch (MissingMethodException)
        {
            // A provider without a parameterless constructor is excluded from discovery.
            return null;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}] Exception when initializing provider {1} {2}", Name, type.Name, error);
            return null;
        }
    }
}
