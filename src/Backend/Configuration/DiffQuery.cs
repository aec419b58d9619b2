using System.Text.Json;

namespace Driftrow.Backend.Configuration;

/// <summary>The fields of a "get-diff" or "get-diff-by-name" request body that the service uses.</summary>
internal sealed record DiffQuery(
    double? PlayerSeed,
    Dictionary<string, JsonElement>? Parameters,
    string? VersionConfigUuid,
    string? ApplicationId,
    string? PlatformId,
    string? Version
)
{
    private static readonly JsonSerializerOptions jsonOptions = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    public bool IsTester => Parameters?.GetValueOrDefault("tester-mode").ToString() == "true";

    /// <returns>Null when the body is not a valid query or its seed is outside [0, 1).</returns>
    public static async Task<DiffQuery?> Read(HttpContext context) =>
        await context.Request.ReadJson<DiffQuery>(jsonOptions) is { PlayerSeed: >= 0 and < 1 } query ? query : null;
}
