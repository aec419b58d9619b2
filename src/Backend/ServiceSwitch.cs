namespace Driftrow.Backend;

/// <summary>One entry of "switches.json": how a service misbehaves.</summary>
public sealed record ServiceSwitch(ServiceState State = ServiceState.Up, double DelaySeconds = 0);
