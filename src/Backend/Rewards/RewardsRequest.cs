using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>One request with all that its handler needs. It lives within one transaction.</summary>
internal sealed class RewardsRequest(HttpRequest http, JsonElement body)
{
    private const string BearerPrefix = "Bearer ";

    public required RewardsCatalog Catalog { get; init; }

    public required RewardsDatabase Database { get; init; }

    public required Mailbox Mailbox { get; init; }

    public required Passcodes Passcodes { get; init; }

    public required DateTimeOffset Now { get; init; }

    /// <summary>The player of the bearer token, if there is a valid one.</summary>
    public Player? Caller =>
        http.Headers.Authorization.ToString() is var header && header.StartsWith(BearerPrefix, StringComparison.Ordinal)
            ? Database.FindPlayer(SecretKind.AccessToken, header[BearerPrefix.Length..])
            : null;

    /// <summary>The caller. Asking for it refuses a request without a valid token.</summary>
    public Player Player => field ??= Caller ?? throw RequestRefusedException.Unauthorized("The access token is not valid.");

    /// <summary>The caller. Asking for it refuses a guest, too.</summary>
    public Player Account => Player.HasAccount ? Player : throw RequestRefusedException.Forbidden("A guest has to sign up first.");

    public string Route(string name) => http.RouteValues[name] as string ?? "";

    public string Query(string name) => http.Query[name].ToString();

    /// <summary>A text of the JSON body or of the posted form; null when there is none.</summary>
    public string? OptionalText(string name) => Value(name) is { ValueKind: JsonValueKind.String } value ? value.GetString() : null;

    /// <summary>A text that must be there and not be empty.</summary>
    public string Text(string name) =>
        OptionalText(name) is { Length: > 0 } text ? text : throw RequestRefusedException.Invalid($"\"{name}\" is missing.");

    /// <summary>A number from 0 to a billion, found by a path of keys.</summary>
    public double Amount(params ReadOnlySpan<string> path) =>
        Value(path) is { ValueKind: JsonValueKind.Number } value && value.TryGetDouble(out var number) && number is >= 0 and <= 1e9
            ? number
            : throw RequestRefusedException.Invalid($"\"{path[^1]}\" is no amount.");

    private JsonElement Value(params ReadOnlySpan<string> path)
    {
        var value = body;
        foreach (var key in path)
        {
            if (value.ValueKind != JsonValueKind.Object || !value.TryGetProperty(key, out value))
                return default;
        }

        return value;
    }
}
