namespace KyrraSDK.Settings;

/// <summary>The configuration of the login providers.</summary>
/// <param name="data">The stored JSON of the last successful response.</param>
/// <param name="node">The response to this request; an empty object when it failed.</param>
public readonly record struct AuthData(string data, JsonNode node);
