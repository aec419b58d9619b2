using Driftrow.Backend;
using Driftrow.StandIns;

namespace Driftrow.Tests;

/// <summary>The app as the program starts it, against the real backend.</summary>
public abstract class RewardsApp : IDisposable
{
    protected HeadlessApp App { get; private set; } = new();

    protected static RecordingDevice Device => (RecordingDevice)Host.Current.Platform.Device;

    protected static Backend.Rewards.RewardsService Platform => LocalBackend.Current.Get<Backend.Rewards.RewardsService>();

    /// <summary>What has reached the rewards API in this run, as in "GET Users/Me".</summary>
    protected static List<string> Requests =>
        [.. Platform.Requests.Where(IsApi).Select(static r => $"{r.Method} {r.Path[(r.Path.IndexOf("/v1/") + 4)..]}")];

    public void Dispose()
    {
        App.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the game as a player who is past the tutorial.</summary>
    protected void StartGame(Action<Phone>? prepare = null) =>
        App.StartGame(
            AppOptions.Unattended with
            {
                Prepare = phone =>
                {
                    Preferences.SetInt("_game_sessionCount", 2);
                    prepare?.Invoke(phone);
                },
            }
        );

    /// <summary>Starts the rewards client without a scene, which is much faster.</summary>
    protected void StartClient(Action<Phone>? prepare = null)
    {
        AppStart.Run(AppOptions.Unattended with { FirstScene = null, Prepare = prepare });
        _ = SDKManager.RemoteConfig.Initialize();
        App.Run(0.5);
        Client.Initialize();
    }

    protected void Restart() => App = App.Restart();

    protected void Until(
        Func<bool> condition,
        double seconds = 30,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string what = ""
    ) => Assert.True(App.RunUntil(condition, seconds), $"Never true: {what}\nThe screen reads:\n{App.ScreenText}");

    /// <summary>Steps until the user is known and the requests that follow a login have ended.</summary>
    protected void WaitForLogin()
    {
        Until(static () => PlayerAPI.currentUser != null);
        App.Run(1);
        Until(static () => RequestHandler.numFetches == 0);
    }

    protected T Await<T>(Task<T> task)
    {
        Until(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    private static bool IsApi(ReceivedRequest request) => request.Path.Contains("/api/v1/");
}
