namespace Driftrow.Backend;

/// <summary>What the backend needs from the program that hosts it.</summary>
/// <param name="AssetsFolder">The shipped, editable data files.</param>
/// <param name="StorageFolder">Where databases and uploads are kept; created on first use.</param>
/// <param name="Time">The clock of all services. Its current time follows the app's clock; its timers do not.</param>
/// <param name="LogError">Logs an exception with its context, such as the request's method and path.</param>
public sealed record BackendOptions(string AssetsFolder, string StorageFolder, TimeProvider Time, Action<Exception, string> LogError);
