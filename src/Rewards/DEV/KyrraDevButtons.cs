using System.Net.Http;

namespace KyrraSDK.DEV;

/// <summary>Operations that put the logged-in player into known states, for developers and testers.</summary>
public class KyrraDevButtons
{
    private const int RateLimit = 10;

    public int lastSelected;

    public static void AddQrix() => PostAndRefresh<User>("users/addBalance", JsonBody.Of(("amount", 1000)));

    /// <summary>Fills the piggy bank.</summary>
    public static void ResetPiggyBank() =>
        PostAndRefresh<PiggyBankGet>(
            "piggyBanks/test",
            JsonBody.Of(("piggyBankPlayTime", 60), ("lastClaim", "2012-11-04T14:51:06.157Z"), JsonBody.GameId)
        );

    /// <summary>Reports a fake ad once the rate limit allows it.</summary>
    public static void FakeAdWatched() => RequestHandler.WhenRateLimitExpires(RequestHandler.RequestType.POST, "ads", PostFakeAd);

    /// <summary>Deletes the account and logs in as the test player.</summary>
    public static async void ResetData()
    {
        var testLogin = new GooglePlayTestGet();
        // Wait before the deletion: a login refused by its rate limit would leave the player with the deleted account's tokens.
        await RequestHandler.WaitForRateLimit(RequestHandler.RequestType.GET, testLogin.GetRequestURL());
        if (!await TryDeleteAccount())
            return;
        var result = await UserDataManager.GetAsync(testLogin, null, updateDefaults: false);
        if (PlayerAPI.StoreTokens(result, LoginRoute.TestPlayer))
            PlayerAPI.LoginUser();
    }

    public static void SendOnDidAction() => KyrraSDK.OnDidRewardedAction();

    private static async Task<bool> TryDeleteAccount()
    {
        try
        {
            return (await RequestHandler.DoDelete("users/me", RateLimit)).success;
        }
        catch (Exception error) when (error is HttpRequestException or FormatException)
        {
            EngineLog.Warning($"The account was not deleted: {error.Message}");
            return false;
        }
    }

    private static void PostFakeAd() =>
        PostAndRefresh<User>("ads", JsonBody.Of(("type", "editor_test"), JsonBody.GameId, ("method", "editor_test"), ("revenue", 0.5)));

    private static async void PostAndRefresh<T>(string path, JsonNode body)
        where T : ServerGet
    {
        await RequestHandler.DoPost(path, body, RateLimit);
        UserDataManager.RefreshWhenAllowed<T>();
    }
}
