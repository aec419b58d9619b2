namespace Norvella.Facebook;

/// <summary>An app event, queued until the plug-in has started.</summary>
internal sealed record FbEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters, float? eventValue);
