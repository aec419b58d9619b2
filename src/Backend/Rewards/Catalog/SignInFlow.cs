namespace Driftrow.Backend.Rewards;

/// <summary>How a provider's sign-in reaches the platform.</summary>
public enum SignInFlow
{
    /// <summary>The return link holds an id token, which the client trades at the identity service.</summary>
    IdentityService,

    /// <summary>The return link holds a code, which the client posts to the platform.</summary>
    Redirect,

    /// <summary>Like <see cref="Redirect"/>, but the client asks the platform for the page's address.</summary>
    Platform,
}
