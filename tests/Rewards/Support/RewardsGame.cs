namespace Driftrow.Tests;

/// <summary>The real game after the tutorial, with a player who is logged in to the backend.</summary>
public abstract class RewardsGame : RewardsApp
{
    protected static double Balance => PlayerAPI.currentUser!.balance;

    protected void StartAsGuest(Action<StandIns.Phone>? prepare = null)
    {
        StartGame(prepare);
        WaitForLogin();
    }

    /// <summary>Leaves the onboarding walk out unless asked for.</summary>
    protected void StartWithAccount(bool withWalk = false, Action<StandIns.Phone>? prepare = null)
    {
        StartAsGuest(phone =>
        {
            Preferences.SetInt("KyrraSDK.onboarding.doneMandatory", withWalk ? 0 : 1);
            prepare?.Invoke(phone);
        });
        SignUp();
    }

    /// <summary>Turns the guest into an account, without the screens.</summary>
    protected void SignUp()
    {
        Await(RequestHandler.DoPost("auth/register", JsonBody.Of(("method", "kyrraId"), ("kyrraId", "a@b.c")), 0));
        Links.Open(KyrraSettings.Required.mailboxUrl);
        Until(static () => Device.Opened.Count > 0);
        var body = JsonBody.Of(("kyrraId", "a@b.c"), ("code", Browser.NewestPasscode(Device.Opened[^1])));
        Assert.True(PlayerAPI.StoreTokens(Await(RequestHandler.DoPost("auth/verifyOTP", body, 0)), LoginRoute.Passcode));
        PlayerAPI.LoginUser();
        Until(static () => PlayerAPI.hasKyrraID);
        WaitForLogin();
    }

    /// <summary>Waits until the screen reads a text.</summary>
    protected void See(string text, double seconds = 15) => Until(() => App.ScreenText.Contains(text), seconds, text);

    /// <summary>Clicks what reads or is named so, once the windows have stopped moving.</summary>
    protected void Press(string text)
    {
        App.Run(0.6);
        App.ClickOn(text);
    }

    protected void AssertBackInGame()
    {
        App.Run(0.5);
        Assert.False(RewardsPanel.IsAnyOpen, App.ScreenText);
    }
}
