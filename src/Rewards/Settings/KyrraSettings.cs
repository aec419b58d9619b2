using KyrraSDK.Interfaces;

namespace KyrraSDK.Settings;

/// <summary>The settings of the rewards client.</summary>
public sealed class KyrraSettings
{
    public BaseContainer<IFirebaseManager> firebaseManager = new();

    public static KyrraSettings? instance => null; // TODO
}
