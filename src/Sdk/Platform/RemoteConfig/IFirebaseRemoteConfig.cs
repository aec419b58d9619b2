namespace Norvella.Firebase;

/// <summary>Remote values on one platform. The app uses the first class found that implements it.</summary>
public interface IFirebaseRemoteConfig : IFirebaseRemoteConfigValues
{
    bool IsInitialized { get; }

    void Initialize();

    void Deinitialize();
}
