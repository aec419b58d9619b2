namespace KyrraSDK.Settings;

/// <summary>The configuration of the login providers.</summary>
/// <param name="data">The stored text, which is the last good answer.</param>
/// <param name="node">The answer of this request; an empty object when it failed.</param>
public readonly record struct AuthData(string data, JsonNode node);
