namespace Norvella.Firebase;

[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseRemoteConfigService : ICoreService, IFirebaseRemoteConfigValues
{
    /// <summary>The key whose value changes the SDK's own configuration.</summary>
    string GetCoreDiffKey();
}
