namespace KyrraSDK.Auth;

/// <summary>The provider's settings for the identity service.</summary>
public class FirebaseParameters
{
    /// <summary>Sent as "providerId".</summary>
    public string firebaseAuthURL = "";
}
