/// <summary>An ad tracker for a mediation that raises no events: it reports only what it is told.</summary>
public sealed class VXAdTrackerIS : AdReporter;
