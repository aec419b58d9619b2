using System.Text.Json.Serialization;

namespace Driftrow.Backend.Rewards;

/// <summary>Everything that the platform keeps about one player. It is stored as one JSON document.</summary>
internal sealed class Player
{
    public required string Id { get; init; }

    public required string Name { get; set; }

    /// <summary>The contact address. It may differ from the address that the player logs in with.</summary>
    public string Email { get; set; } = "";

    /// <summary>False for a guest.</summary>
    public bool HasAccount { get; set; }

    [JsonInclude]
    public double Balance { get; private set; }

    /// <summary>All points ever received; spending does not lower it.</summary>
    [JsonInclude]
    public double TotalEarned { get; private set; }

    public DateTimeOffset LastReport { get; set; }

    public double PlaySeconds { get; set; }

    /// <summary>The score reported during the week that begins at <see cref="ScoreWeek"/>.</summary>
    public double Score { get; set; }

    public DateTimeOffset ScoreWeek { get; set; }

    public List<DateTimeOffset> StreakClaims { get; init; } = [];

    public Dictionary<string, double> Deposits { get; init; } = [];

    public Dictionary<string, int> Purchases { get; init; } = [];

    public Dictionary<string, int> RaffleEntries { get; init; } = [];

    public HashSet<string> Avatars { get; init; } = [];

    public string SelectedAvatar { get; set; } = "";

    public HashSet<string> CompletedOffers { get; init; } = [];

    public int TreasureChecks { get; set; }

    /// <summary>The ids of the treasures in the latest chest.</summary>
    [JsonPropertyName("PendingTreasures")]
    public List<string> ChestTreasures { get; set; } = [];

    /// <summary>Whether the treasures of the latest chest have been paid.</summary>
    public bool IsChestPaid { get; set; }

    public PiggyBankState PiggyBank { get; set; } = new();

    public MissionState Mission { get; set; } = new();

    public double Flames { get; set; }

    /// <summary>
    /// Treats claims from the future as made now. The computer's clock was set back since, and would block the next claim until it caught up.
    /// </summary>
    public void CorrectClaimTimes(DateTimeOffset now)
    {
        if (PiggyBank.LastClaim > now)
            PiggyBank.LastClaim = now;
        for (var i = StreakClaims.Count - 1; i >= 0 && StreakClaims[i] > now; i--)
            StreakClaims[i] = now;
    }

    public void Credit(double amount)
    {
        Balance += amount;
        TotalEarned += amount;
    }

    /// <exception cref="RequestRefusedException">The balance is too low.</exception>
    public void Charge(double amount)
    {
        if (amount > Balance)
            throw RequestRefusedException.Conflict("The balance is too low.");
        Balance -= amount;
    }
}
