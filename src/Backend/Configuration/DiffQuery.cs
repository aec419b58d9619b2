using System.Text.Json;

namespace Driftrow.Backend.Configuration;

/// <summary>What the service reads of a diff request, in either of its forms.</summary>
internal sealed record DiffQuery(
    double? PlayerSeed, Dictionary<string, JsonElement>? Parameters, string? VersionConfigUuid, string? ApplicationId, string? PlatformId, string? Version)
{
    private static readonly JsonSerializerOptions Wire = new() { PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower };

    public bool IsTester => Parameters?.GetValueOrDefault("tester-mode").ToString() == "true";

    /// <returns>Null when the body is no query, or its seed lies outside [0, 1).</returns>
    public static async Task<DiffQuery?> Read(HttpContext context)
    {
        try
        {
            var query = await JsonSerializer.DeserializeAsync<DiffQuery>(context.Request.Body, Wire, context.RequestAborted);
            return query is { PlayerSeed: >= 0 and < 1 } ? query : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
