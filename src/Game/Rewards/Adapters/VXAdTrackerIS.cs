/// <summary>
/// An ad tracker for a mediation SDK without events. It reports only explicit <see cref="AdReporter.SendAdEvent"/> calls.
/// </summary>
public sealed class VXAdTrackerIS : AdReporter;
