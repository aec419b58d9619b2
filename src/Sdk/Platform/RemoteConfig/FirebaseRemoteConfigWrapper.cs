using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Firebase;

/// <summary>
/// Holds the shared remote config implementation, which is usable before the services start and keeps its values after they stop.
/// </summary>
public static class FirebaseRemoteConfigWrapper
{
    private static readonly PerHost<IFirebaseRemoteConfig> current = new(Create);

    public static IFirebaseRemoteConfig FirebaseRemoteConfig => current.Value;

    private static IFirebaseRemoteConfig Create()
    {
        var type =
            ReflectionUtility.GetInheritingTypes(typeof(IFirebaseRemoteConfig)).FirstOrDefault()
            ?? throw new InvalidOperationException("No Firebase Remote Config implementation found.");
        var created = (IFirebaseRemoteConfig)ReflectionUtility.CreateInstance(type)!;
        Log.InfoFormat("Created: {0}", type);
        return created;
    }
}
