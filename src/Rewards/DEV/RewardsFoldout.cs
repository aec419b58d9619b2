/*
 * Builds a tester-panel page of live readings and buttons that call the developer operations.
 * FillContent gives AddLiveValue a delegate for each reading; the delegate reads static state of
 * the rewards client, and a timer rewrites the label from it. The page keeps no copy of the
 * values, so what it shows is at most one refresh behind.
 */
using Norvella.TesterGUI;

namespace KyrraSDK.DEV;

/// <summary>The rewards client's page of the tester panel.</summary>
public sealed class RewardsFoldout : ITesterGUIFoldout
{
    private const int RefreshMilliseconds = 500;

    public string Name => "Rewards";

    /// <summary>
    /// The first matching test wins, so the API state is named only once the client has started and
    /// the internet is reachable.
    /// </summary>
    private static string Connection =>
        !KyrraSDK.isInitialized ? "not started"
        : !ConnectionManager.isConnectedWifi ? "no internet"
        : ConnectionManager.isConnectedApi ? "connected"
        : "API unreachable";

    public void FillContent(IElementFactory factory)
    {
        AddLiveValue(factory, "Connection", static () => Connection);
        AddLiveValue(factory, "Login route", static () => PlayerAPI.isLoggedIn ? PlayerAPI.Route : "not logged in");
        AddLiveValue(factory, "Role", static () => PlayerAPI.currentUser?.role);
        AddLiveValue(factory, "Balance", static () => PlayerAPI.currentUser?.balance);
        AddLiveValue(factory, "Seconds played", static () => KyrraSDK.gameTimer);
        AddLiveValue(factory, "Seconds online today", static () => KyrraSDK.gameTimerDiscordDaily);
        AddLiveValue(factory, "Seconds since last report", static () => KyrraSDK.gameTimerDiscordDailyTimer);
        AddLiveValue(factory, "Unreported hits", static () => KyrraSDK.currentScore);
        factory.AddButton("Add 1000 QRIX", KyrraDevButtons.AddQrix);
        factory.AddButton("Fill the piggy bank", KyrraDevButtons.ResetPiggyBank);
        factory.AddButton("Fake a watched ad", KyrraDevButtons.FakeAdWatched);
        factory.AddButton("Send a harvest", KyrraDevButtons.SendOnDidAction);
        factory.AddButton("Ask for a chest", TreasureDevButtons.TestTreasureGet);
        factory.AddButton("Spawn a chest", TreasureDevButtons.TestTreasureSpawn);
        factory.AddConfirmation("Delete the account", KyrraDevButtons.ResetData);
    }

    private static void AddLiveValue(IElementFactory factory, string name, Func<object?> read)
    {
        // Evaluated once here so that the label has text before the first timed refresh, 500 ms
        // later.
        var label = factory.AddLabel(Text());
        factory.ExecuteEvery(() => label.Text = Text(), RefreshMilliseconds, onlyWhenExpanded: true);

        // A null reading appears as a dash, for example "Role: -" while there is no current user.
        string Text() => $"{name}: {read() ?? "-"}";
    }
}
