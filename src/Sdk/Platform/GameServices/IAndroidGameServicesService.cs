namespace Norvella.GameServices;

public interface IAndroidGameServicesService
{
    /// <summary>Asks for a code with which a server can identify the player. It is empty while nobody is signed in.</summary>
    void RequestServerSideAccess(bool forceRefreshToken, Action<string> callback);
}
