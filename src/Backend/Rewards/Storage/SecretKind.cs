namespace Driftrow.Backend.Rewards;

/// <summary>What a stored secret is good for. A secret of one kind never counts as another.</summary>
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
