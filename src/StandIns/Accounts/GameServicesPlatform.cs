/*
 * Simulates a phone's game services from its settings and the saved account. Both sign-in calls
 * end in FinishSignIn, which alone sets isAuthenticated, and the requests for codes, progress and
 * scores then succeed only while IsAvailable holds. Progress and scores go through AccountRecord
 * into the stored account, whereas isAuthenticated lives in this object, so a new instance must
 * sign in again. Replies reach the listener after the configured delay, except for
 * LoadAchievements, which answers within the call.
 */
using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using static Driftrow.StandIns.Accounts.NativeResults;

namespace Driftrow.StandIns.Accounts;

/// <summary>The platform's game services: sign-in, server auth codes, achievements and scores, which survive a restart.</summary>
public sealed class GameServicesPlatform
{
    private const string Service = "games";

    private readonly Phone phone;
    private readonly PhoneStorage storage;
    /// <summary>
    /// Volatile, so that other threads see the write made in FinishSignIn's delayed reply,
    /// whichever thread runs it. Nothing here sets it back to false.
    /// </summary>
    private volatile bool isAuthenticated;

    internal GameServicesPlatform(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
    }

    /// <summary>Shows the sign-in dialog, on the main thread. The default handler confirms without showing anything.</summary>
    public Action<SignInDialog> SignInView { get; set; } = dialog => dialog.Confirm();

    /// <summary>Shows the achievement screen, on the main thread.</summary>
    public Action<IReadOnlyList<Achievement>>? AchievementsView { get; set; }

    /// <summary>
    /// Built anew on each access by joining the configured achievements with the saved percentages.
    /// One without a saved entry gets 0, and a saved id that is no longer configured is left out.
    /// </summary>
    public IReadOnlyList<Achievement> Achievements =>
        Settings.achievements.ConvertAll(a => new Achievement(
            a.id,
            a.name,
            a.description,
            AccountRecord.ValueOf(storage.Account.achievements, a.id)
        ));

    private PhoneSettings.GameServicesSettings Settings => phone.Settings.gameServices;

    /// <summary>
    /// A configured error makes requests fail even after a sign-in, while IsAuthenticated() still
    /// returns true.
    /// </summary>
    private bool IsAvailable => isAuthenticated && Settings.error.Length == 0;

    /// <summary>
    /// Returns 0 for a leaderboard without a saved score. Scores are stored as doubles, which hold
    /// whole numbers exactly up to 2^53.
    /// </summary>
    public long GetBestScore(string leaderboardId) => (long)AccountRecord.ValueOf(storage.Account.scores, leaderboardId);

    public void Activate() => Record("activate");

    public void SetDebugLogEnabled(bool isEnabled) => Record("debug_log", ("enabled", isEnabled));

    public bool IsAuthenticated() => isAuthenticated;

    public string GetDisplayName() => isAuthenticated ? Settings.playerName : "";

    public string GetUserId() => isAuthenticated ? storage.PlayerId : "";

    /// <summary>Signs in silently, without a dialog.</summary>
    public void Authenticate(NativeListener listener) =>
        FinishSignIn(listener, "silent_sign_in", Settings.signsInSilently || storage.Account.hasSignedIn);

    public void ManuallyAuthenticate(NativeListener listener)
    {
        // No dialog is needed when the outcome is already known. FinishSignIn turns an error into
        // "InternalError", an existing sign-in into "Success" and a cancelling player into
        // "Canceled", in that order of precedence.
        if (isAuthenticated || Settings.playerCancels || Settings.error.Length > 0)
        {
            FinishSignIn(listener, "sign_in", isAuthenticated);
            return;
        }

        var dialog = new SignInDialog("Game Services", Settings.playerName, "Keeps your achievements and best scores.");
        // Subscribe before Show, because the default view confirms as soon as it runs. The dialog
        // closes only once, so the listener gets one reply.
        dialog.Closed += isConfirmed =>
        {
            // The saved flag lets Authenticate succeed without a dialog in later runs, even if
            // signsInSilently is off.
            if (isConfirmed)
                storage.UpdateAccount(account => account.hasSignedIn = true);
            FinishSignIn(listener, "sign_in", isConfirmed);
        };
        dialog.Show(SignInView);
    }

    /// <summary>Replies with a new code of the form "games.PLAYER.NONCE"; the code is empty while the player is signed out.</summary>
    public void RequestServerSideAccess(bool forceRefreshToken, NativeListener listener)
    {
        Record("server_side_access", ("forceRefreshToken", forceRefreshToken), ("success", IsAvailable));
        // The code is built before the delay starts, so it reflects the sign-in state at the time
        // of the call.
        listener.SendAfter(Settings.delaySeconds, Object(("code", IsAvailable ? $"games.{storage.PlayerId}.{Guid.NewGuid():N}" : "")));
    }

    /// <summary>Replies with the achievements synchronously, as if from a local cache.</summary>
    public void LoadAchievements(NativeListener listener) =>
        listener.Send(
            JsonNode.NewArray(Achievements.Where(_ => IsAvailable).Select(a => Object(("id", a.Id), ("completed", a.IsCompleted))))
        );

    /// <summary>Sets the progress. It may decrease, so that a tester can lock an achievement again.</summary>
    public void ReportProgress(string achievementId, double percent, NativeListener listener)
    {
        // The finite check matters because Math.Clamp returns NaN for NaN. A percent of 120 is
        // accepted and saved as 100, but the event below records 120.
        var isAccepted = IsAvailable && double.IsFinite(percent) && Settings.achievements.Exists(a => a.id == achievementId);
        if (isAccepted)
            storage.UpdateAccount(account => AccountRecord.Set(account.achievements, achievementId, Math.Clamp(percent, 0, 100)));
        Record("achievement", ("id", achievementId), ("percent", percent), ("success", isAccepted));
        listener.SendAfter(Settings.delaySeconds, Object(("success", isAccepted)));
    }

    public void ReportScore(long score, string leaderboardId, NativeListener listener)
    {
        // Only a higher score is saved, yet a lower one is still answered with success: with a
        // best of 500, a score of 400 changes nothing. A first score of 0 or less is not saved
        // either, since a missing score counts as 0.
        if (IsAvailable && score > GetBestScore(leaderboardId))
            storage.UpdateAccount(account => AccountRecord.Set(account.scores, leaderboardId, score));
        Record("score", ("leaderboard", leaderboardId), ("score", score), ("success", IsAvailable));
        listener.SendAfter(Settings.delaySeconds, Object(("success", IsAvailable)));
    }

    public void ShowAchievements()
    {
        Record("show_achievements");
        // The list is read when the posted action runs, so the view gets the progress of that
        // moment. Without a view, only the event is recorded.
        MainThread.Post(() => AchievementsView?.Invoke(Achievements));
    }

    public void ShowLeaderboard(string leaderboardId) => Record("show_leaderboard", ("leaderboard", leaderboardId));

    public void ShowAllLeaderboards() => Record("show_all_leaderboards");

    private void FinishSignIn(NativeListener listener, string eventName, bool isAccepted)
    {
        // The status is fixed before the delay, so a setting changed while the reply is pending
        // has no effect on it.
        var status =
            Settings.error.Length > 0 ? "InternalError"
            : isAccepted ? "Success"
            : "Canceled";
        NativeReply.After(
            Settings.delaySeconds,
            () =>
            {
                // Set the flag before replying, so that a listener that checks IsAuthenticated()
                // in its callback sees the new state. Other statuses leave an earlier sign-in as
                // it is.
                if (status == "Success")
                    isAuthenticated = true;
                Record(eventName, ("status", status));
                listener.Send(Object(("status", status)));
            }
        );
    }

    private void Record(string name, params (string Key, JsonNode? Value)[] values) => phone.Events.Add(Service, name, Object(values));
}
