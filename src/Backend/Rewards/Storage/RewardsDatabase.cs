using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Driftrow.Backend.Data;

namespace Driftrow.Backend.Rewards;

/// <summary>
/// Access to the platform's tables within one transaction. It stores players, and secrets that each map to a subject, usually a player id.
/// Only the hash of a secret is stored.
/// </summary>
internal sealed class RewardsDatabase(Database database, DateTimeOffset now)
{
    // The CHECK constraint lets the integrity check detect corrupt JSON when the file is opened.
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS players (id TEXT PRIMARY KEY, state TEXT NOT NULL CHECK (json_valid(state)));
        CREATE TABLE IF NOT EXISTS secrets (
            kind TEXT NOT NULL, hash BLOB NOT NULL, subject TEXT NOT NULL, expires INTEGER, PRIMARY KEY (kind, hash));
        """;

    private readonly Dictionary<string, (Player Player, string Stored)> loaded = [];

    public static string RandomToken() => Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(32));

    public Player AddPlayer(string name)
    {
        var player = new Player
        {
            Id = Guid.NewGuid().ToString("N"),
            Name = name,
            LastReport = now,
        };
        loaded[player.Id] = (player, "");
        return player;
    }

    /// <summary>Returns the player that a secret maps to. Changes to the player are written by <see cref="SaveChanges"/>.</summary>
    public Player? FindPlayer(SecretKind kind, string secret)
    {
        if (Find(kind, secret) is not { } id)
            return null;
        if (loaded.TryGetValue(id, out var known))
            return known.Player;
        if (Scalar($"SELECT state FROM players WHERE id = {id}") is not { } stored)
            return null;
        var player = JsonSerializer.Deserialize<Player>(stored)!;
        player.CorrectClaimTimes(now);
        loaded[id] = (player, stored);
        return player;
    }

    public void DeletePlayer(Player player)
    {
        loaded.Remove(player.Id);
        database.Execute($"DELETE FROM players WHERE id = {player.Id}; DELETE FROM secrets WHERE subject = {player.Id}");
    }

    public void SaveChanges()
    {
        foreach (var (player, stored) in loaded.Values)
        {
            var state = JsonSerializer.Serialize(player);
            if (state != stored)
                database.Execute($"REPLACE INTO players VALUES ({player.Id}, {state})");
        }
    }

    /// <summary>Stores a new random secret and returns it.</summary>
    public string Issue(SecretKind kind, string subject, TimeSpan? lifetime = null) => Store(kind, RandomToken(), subject, lifetime);

    /// <summary>Stores a secret and returns it. Without a lifetime it never expires.</summary>
    public string Store(SecretKind kind, string secret, string subject, TimeSpan? lifetime = null)
    {
        database.Execute($"DELETE FROM secrets WHERE expires <= {now.UtcTicks}");
        database.Execute($"REPLACE INTO secrets VALUES ({kind.ToString()}, {Hash(secret)}, {subject}, {(now + lifetime)?.UtcTicks})");
        return secret;
    }

    /// <summary>The subject of a secret; null when it is unknown or expired.</summary>
    public string? Find(SecretKind kind, string secret)
    {
        var kindName = kind.ToString();
        var hash = Hash(secret);
        return Scalar(
            $"SELECT subject FROM secrets WHERE kind = {kindName} AND hash = {hash} AND (expires IS NULL OR expires > {now.UtcTicks})"
        );
    }

    /// <summary>Like <see cref="Find"/>, but also deletes the secret.</summary>
    public string? Consume(SecretKind kind, string secret)
    {
        var subject = Find(kind, secret);
        database.Execute($"DELETE FROM secrets WHERE kind = {kind.ToString()} AND hash = {Hash(secret)}");
        return subject;
    }

    private static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    private string? Scalar(FormattableString sql) => database.Query(sql, static row => row.GetString(0)).SingleOrDefault();
}
