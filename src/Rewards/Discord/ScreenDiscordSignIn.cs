namespace KyrraSDK;

/// <summary>The screen of the daily Discord mission.</summary>
public sealed class ScreenDiscordSignIn : BaseUIScreen
{
    public static ScreenDiscordSignIn? instance => SceneSingle<ScreenDiscordSignIn>.Current;

    public Task<bool> RefreshNewDay() => Task.FromResult(true);
}
