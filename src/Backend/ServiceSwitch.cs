namespace Driftrow.Backend;

/// <summary>One entry of "switches.json": the simulated outage or delay of a service.</summary>
public sealed record ServiceSwitch(ServiceState State = ServiceState.Up, double DelaySeconds = 0);
