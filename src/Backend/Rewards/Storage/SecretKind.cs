namespace Driftrow.Backend.Rewards;

/// <summary>The purpose of a stored secret. A secret is valid only for its own kind.</summary>
internal enum SecretKind
{
    AccessToken,
    RefreshToken,
    Device,
    GameServices,
    Email,
    ProviderAccount,
    EarnKey,
    StreakKey,
    OfferTicket,
    WalletTicket,
    MissionCode,
    ProviderIdToken,
    IdentityToken,
    SignInCode,
}
