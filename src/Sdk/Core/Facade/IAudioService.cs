/*
 * Identifies the audio service, whose failed start counts as critical.
 */
namespace Norvella;

[ServiceTypeKey("servicesFacade/servicesConfig/audioServiceType", "Norvella.Audio.AudioService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAudioService : ICoreService;
