namespace Driftrow.Backend.Rewards;

/// <summary>How the result of a provider's sign-in is passed to the rewards platform.</summary>
public enum SignInFlow
{
    /// <summary>The return link contains an id token, which the client exchanges at the identity service.</summary>
    IdentityService,

    /// <summary>The return link contains a code, which the client posts to the platform.</summary>
    Redirect,

    /// <summary>Like <see cref="Redirect"/>, but the client requests the sign-in page's URL from the platform.</summary>
    Platform,
}
