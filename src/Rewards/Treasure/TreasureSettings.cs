using KyrraSDK.Auth;
using KyrraSDK.Bridge;
using KyrraSDK.DEV;
using KyrraSDK.UI;

namespace KyrraSDK;

/// <summary>The settings of the treasure chests, and the loop that polls the platform for new chests.</summary>
public sealed class TreasureSettings : SettingsAsset<TreasureSettings>
{
    public const string Resource = "KyrraSDK/TreasureSettings";

    /// <summary>The platform's message for an empty chest.</summary>
    public const string NoPrizes = "No prizes won";

    private const string TimerId = "KyrraTreasure";

    private static readonly PerHost<float> pendingTime = new(static () => 900);
    private static readonly PerHost<float> rollTime = new(static () => 300);

    /// <summary>Builds a chest, which needs a box collider. Set by the scene.</summary>
    [NonSerialized]
    public Template? treasureTemplate;

    /// <summary>Returns whether an object that touches a chest may collect it. Set by the scene; if null, any object may.</summary>
    public Predicate<SceneObject>? canCollect;

    /// <summary>Unused: the platform sets the interval.</summary>
    public float treasureRefreshTime;

    /// <summary>Seconds from <see cref="Init"/> to the first check.</summary>
    public float timeUntilFirstRequest = 60;

    public BaseContainer<BaseTreasureSpawner> treasureSpawner = new();
    public BaseContainer<BaseTreasureCollect> treasureCollectType = new();
    public TreasureDevButtons devButton = new();
    public bool test;

    /// <summary>
    /// Incremented when the loop restarts, to invalidate old timers: a timer cannot be cancelled in the frame in which it was added.
    /// </summary>
    private int loopId;

    /// <summary>The shipped settings; null, after logging an error, when they are missing.</summary>
    public static TreasureSettings? instance => Load(Resource);

    /// <summary>Seconds until a spawned chest disappears.</summary>
    public static float treasurePendingTime
    {
        get => pendingTime.Value;
        set => pendingTime.Value = value;
    }

    /// <summary>Seconds between two checks for a chest.</summary>
    public static float treasreRollTime
    {
        get => rollTime.Value;
        set => rollTime.Value = value;
    }

    /// <summary>Starts the loop, or restarts it from the first delay.</summary>
    public void Init()
    {
        DebugLog.Write("Treasure settings init");
        CInvoker.CancelInvoke(TimerId);
        loopId++;
        ScheduleCheck(timeUntilFirstRequest);
    }

    /// <summary>Runs a check, unless this version is under store review, and schedules the next one.</summary>
    public void StartLoop()
    {
        // Until the remote config has arrived, it is unknown whether this version is under review.
        if (RemoteValue.Find("REVIEW_MODE") is not { } reviewedVersion)
        {
            ScheduleCheck(RemoteValue.RetrySeconds);
            return;
        }

        if (RemoteConfigsManager.IsUnderReview(reviewedVersion) != true)
            CheckCanGetTreasure();
        ScheduleCheck(treasreRollTime);
    }

    /// <summary>Requests a chest from the platform and spawns it if one is granted.</summary>
    public async void CheckCanGetTreasure()
    {
        var token = await IntegrityToken.Request("");
        if (token.Length == 0)
        {
            EngineLog.Error("No integrity token was obtained, so no treasure is requested");
            return;
        }

        var result = await RequestHandler.DoPost("treasure", JsonBody.Of(("integrityToken", token), JsonBody.GameId), 60);
        DebugLog.Write(() => $"got treasure response: {result.response}");
        if (!result.success)
            return;
        if (result.response["msg"]?.AsText != NoPrizes || KyrraSettings.Analytics.GetRemoteParameter("ALLOW_NO_TREASURE").value == "true")
            Spawn();
    }

    /// <summary>Claims the pending prizes. Returns null when the request failed.</summary>
    public async Task<TreasureRewardsList?> ClaimTreasureChest()
    {
        var result = await RequestHandler.DoGet("treasure", 1);
        DebugLog.Write(() => $"got treasure, success: {result.success} response: {result.response}");
        if (!result.success)
            return null;
        var rewards = RecordDecoder.Decode<TreasureRewardsList>(result.response);
        DebugLog.Write(() => $"converted json: {result.response} success: {true}");
        return rewards;
    }

    /// <summary>Spawns a chest without asking the platform.</summary>
    public void TestTreasureSpawn() => Spawn();

    private void Spawn() => treasureSpawner.GetInstance().OnSpawn(treasureTemplate, treasureCollectType.GetInstance());

    private void ScheduleCheck(float seconds)
    {
        var scheduledBy = loopId;
        CInvoker.InvokeDelayed(
            () =>
            {
                if (scheduledBy == loopId)
                    StartLoop();
            },
            seconds,
            TimerId
        );
    }
}
