using System.Text.Json;

namespace Driftrow.Backend.Configuration;

/// <summary>What the service reads of a diff request, in either of its forms.</summary>
internal sealed record DiffQuery(
    double? PlayerSeed,
    Dictionary<string, JsonElement>? Parameters,
    string? VersionConfigUuid,
    string? ApplicationId,
    string? PlatformId,
    string? Version
)
{
    private static readonly JsonSerializerOptions Wire = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    public bool IsTester => Parameters?.GetValueOrDefault("tester-mode").ToString() == "true";

    /// <returns>Null when the body is no query, or its seed lies outside [0, 1).</returns>
    public static async Task<DiffQuery?> Read(HttpContext context) =>
        await context.Request.ReadJson<DiffQuery>(Wire) is { PlayerSeed: >= 0 and < 1 } query ? query : null;
}
