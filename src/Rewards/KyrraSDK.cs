using KyrraSDK.Auth;
using KyrraSDK.Bridge;

namespace KyrraSDK;

/// <summary>The entry point of the rewards client, and the two hooks that the game calls on harvests.</summary>
public static partial class KyrraSDK
{
    private static readonly PerHost<bool> initialized = new();
    private static readonly PerHost<bool> claimingRewardedAction = new();

    public static bool isInitialized => initialized.Value;

    /// <summary>Starts the connection probe, the handlers, the login and the play-time counter, once per run.</summary>
    public static void Initialize()
    {
        if (isInitialized)
            return;
        ConnectionManager.Init();
        SDKBridge.Init();
        FirebaseAuth.Init();
        PlayerAPI.LoginUser();
        StartGameTimer();
        App.Quitting += OnAppQuit;
        initialized.Value = true;
    }

    /// <summary>Counts one harvest hit; the total is sent with the next play-time report.</summary>
    public static void OnDidCustomScoreAction() => currentScore++;

    /// <summary>Requests the reward for a finished harvest. Returns immediately; calls during a running request are ignored.</summary>
    public static async void OnDidRewardedAction()
    {
        if (claimingRewardedAction.Value)
            return;
        claimingRewardedAction.Value = true;
        try
        {
            await Earn();
        }
        finally
        {
            claimingRewardedAction.Value = false;
        }
    }

    private static async Task Earn()
    {
        var request = await RequestHandler.DoGet("earn/request", 30, isConnectionCheck: false, requiresLogin: true);
        if (!request.success)
            return;
        var key = request.response["key"];
        var token = await IntegrityToken.Request(key?.AsText ?? "");
        await RequestHandler.DoPost("earn", JsonBody.Of(("token", token), JsonBody.GameId, ("signature", key)), 5);
        UserDataManager.RefreshWhenAllowed<User>();
    }
}
