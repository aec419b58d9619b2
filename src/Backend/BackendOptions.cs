namespace Driftrow.Backend;

/// <summary>What the backend needs from the program that hosts it.</summary>
/// <param name="AssetsFolder">The shipped, editable data files.</param>
/// <param name="StorageFolder">Where databases and uploads are kept; created on first use.</param>
/// <param name="Time">The clock of all services. Only its readings follow the app, not its timers.</param>
/// <param name="LogError">Receives an error and where it arose, such as the request's method and path.</param>
public sealed record BackendOptions(string AssetsFolder, string StorageFolder, TimeProvider Time, Action<Exception, string> LogError);
