using System.Text.Json;
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>The context that a route handler receives. It is valid for one database transaction.</summary>
internal sealed class RewardsRequest(HttpRequest http, JsonElement body)
{
    private const string BearerPrefix = "Bearer ";

    public required RewardsCatalog Catalog { get; init; }

    public required RewardsDatabase Database { get; init; }

    public required Mailbox Mailbox { get; init; }

    public required Passcodes Passcodes { get; init; }

    public required DateTimeOffset Now { get; init; }

    /// <summary>The player identified by the bearer token; null without a valid token.</summary>
    public Player? Caller =>
        http.Headers.Authorization.ToString() is var header && header.StartsWith(BearerPrefix, StringComparison.Ordinal)
            ? Database.FindPlayer(SecretKind.AccessToken, header[BearerPrefix.Length..])
            : null;

    /// <summary>The authenticated player. Reading it rejects the request with 401 if the token is not valid.</summary>
    public Player Player => field ??= Caller ?? throw RequestRefusedException.Unauthorized("The access token is not valid.");

    /// <summary>Like <see cref="Player"/>, but also rejects a guest, with 403.</summary>
    public Player Account => Player.HasAccount ? Player : throw RequestRefusedException.Forbidden("A guest has to sign up first.");

    public string Route(string name) => http.RouteValues[name] as string ?? "";

    public string Query(string name) => http.Query[name].ToString();

    /// <summary>Returns a string field of the JSON body or posted form; null when it is missing.</summary>
    public string? OptionalText(string name) => Value(name) is { ValueKind: JsonValueKind.String } value ? value.GetString() : null;

    /// <summary>Returns a required string field; rejects the request when it is missing or empty.</summary>
    public string Text(string name) =>
        OptionalText(name) is { Length: > 0 } text ? text : throw RequestRefusedException.Invalid($"\"{name}\" is missing.");

    /// <summary>Returns the number at a path of JSON keys; rejects the request unless it is between 0 and a billion.</summary>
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
