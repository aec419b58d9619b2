namespace Driftrow.Tests;

/// <summary>The rewards client, logged in to a scripted API and idle.</summary>
public abstract class ScriptedRewardsApp : RewardsApp
{
    protected ScriptedRewardsApp()
    {
        StartClient(_ =>
        {
            Api = new ScriptedApi();
            PlayerAPI.accessToken = "access-0";
            PlayerAPI.refreshToken = "refresh-0";
        });
        WaitForLogin();
        App.Run(2);
    }

    protected ScriptedApi Api { get; private set; } = null!;
}
