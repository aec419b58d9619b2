namespace KyrraSDK.Auth;

/// <summary>How a provider is known to the identity service.</summary>
public class FirebaseParameters
{
    /// <summary>Sent as "providerId".</summary>
    public string firebaseAuthURL = "";
}
