/*
 * Offers sign-in, the player's name and a server auth code on top of PlayGamesPlugin, which holds
 * the sign-in state; nothing is stored here. LoginGooglePlayGames tries silently first and falls
 * back to ManualLogin. Both go through SignIn, which turns missing game services into an ordinary
 * failure status. GetAuthCode signs in first if needed and then requests the code.
 */
using KyrraSDK.Interfaces;
using KyrraSDK.Settings;
using Norvella.GameServices;

/// <summary>Signs the rewards client in through the device's game services. Failures are reported to the callback, never thrown.</summary>
public sealed class PlayGamesManager : IPlayGamesManager
{
    public void Init()
    {
        if (PlayGamesPlugin.IsAvailable)
            Guard.Run(PlayGamesPlugin.Activate, this);
        else
            EngineLog.Warning("This device has no game services.");
    }

    public bool isLoggedIn() => PlayGamesPlugin.IsAuthenticated;

    public string GetUsername() => isLoggedIn() ? PlayGamesPlugin.DisplayName : "NOT LOGGED IN";

    /// <summary>Signs in silently and, when that fails, with the platform's dialog.</summary>
    public void LoginGooglePlayGames(Action<bool> callback) =>
        SignIn(
            PlayGamesPlugin.Authenticate,
            status =>
            {
                // A silent failure is only tracked. The callback is handed on to ManualLogin, so
                // the caller hears just the final outcome. Without game services both attempts end
                // in InternalError: two failure events are tracked and the callback gets false.
                if (status == SignInStatus.Success)
                {
                    callback(true);
                    return;
                }

                TrackFailure("Play_Games_Auto_Client_Failed", status);
                ManualLogin(callback);
            }
        );

    public void ManualLogin(Action<bool> callback) =>
        SignIn(
            PlayGamesPlugin.ManuallyAuthenticate,
            status =>
            {
                callback(status == SignInStatus.Success);
                if (status != SignInStatus.Success)
                    TrackFailure("Play_Games_Manual_Client_Failed", status);
            }
        );

    public void GetAuthCode(Action<bool, string?> callback)
    {
        if (isLoggedIn())
            Continue(true);
        else
            LoginGooglePlayGames(Continue);

        // Shared by both paths, so a player who is already signed in sees no sign-in attempt.
        // After a failed sign-in no code is requested and the callback gets false and null.
        void Continue(bool isSignedIn)
        {
            if (isSignedIn)
                PlayGamesPlugin.RequestServerSideAccess(forceRefreshToken: true, code => callback(true, code));
            else
                callback(false, null);
        }
    }

    private static void SignIn(Action<Action<SignInStatus>> attempt, Action<SignInStatus> callback)
    {
        // Answers on the spot when there are no game services, so that callers waiting for the
        // callback are not left hanging.
        if (PlayGamesPlugin.IsAvailable)
            attempt(callback);
        else
            callback(SignInStatus.InternalError);
    }

    private static void TrackFailure(string name, SignInStatus status) =>
        KyrraSettings.Analytics.TrackEvent(name, new() { ["reason"] = status.ToString() }, isDiscord: false);
}
