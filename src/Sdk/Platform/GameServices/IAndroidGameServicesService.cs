namespace Norvella.GameServices;

public interface IAndroidGameServicesService
{
    /// <summary>
    /// Requests an auth code with which a server can identify the player. The code is empty when the player is not signed in.
    /// </summary>
    void RequestServerSideAccess(bool forceRefreshToken, Action<string> callback);
}
