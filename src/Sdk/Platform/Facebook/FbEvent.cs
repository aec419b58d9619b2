namespace Norvella.Facebook;

/// <summary>An app event that waits for the plug-in's start.</summary>
internal sealed record FbEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters, float? eventValue);
