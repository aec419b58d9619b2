namespace Driftrow.Backend.Rewards;

/// <summary>Issues and redeems the keys that sign a claim. A key is valid once, and only for the player who requested it.</summary>
internal static class OneTimeKeys
{
    private static readonly TimeSpan lifetime = TimeSpan.FromMinutes(10);

    public static object Issue(RewardsRequest request, SecretKind kind) =>
        new { key = request.Database.Issue(kind, request.Player.Id, lifetime) };

    public static void Redeem(RewardsRequest request, SecretKind kind)
    {
        if (request.Player.Id != request.Database.Consume(kind, request.Text("signature")))
            throw RequestRefusedException.Forbidden("The key is not valid.");
    }
}
