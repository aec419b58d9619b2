/*
 * Checks the debug screen's full reset, the wallet button's remote switch and the search for tiles
 * that share an id. xUnit makes a new instance for each test case, so the game behind raft is
 * started and disposed around every one. Switch has to deliver the remote answer before a wallet
 * button is added, because the button reads it then.
 */
using Driftrow.Engine;

namespace Driftrow.Tests.Screens;

public sealed class DebugScreenTests : IDisposable
{
    private readonly Busy raft = new();

    public void Dispose() => raft.Dispose();

    [Fact]
    public void Nothing_survives_a_reset_not_even_what_is_written_on_the_way_out()
    {
        Currencies.money.Set(500);
        UIDebugScreen.instance!.Show();
        raft.App.Run(0.5);
        raft.App.ClickOn("Delete everything");
        // Money earned between the click and the restart must be lost too: 0 is expected, not 5.
        Currencies.money.Add(5);
        raft.Restart();
        Assert.Equal(0, Currencies.money.amount);
    }

    [Theory]
    [InlineData("true", true)]
    [InlineData("false", false)]
    public void Whether_there_is_a_wallet_is_asked_once(string answer, bool isShown)
    {
        Switch(answer);
        var button = new SceneObject("Wallet");
        button.Add<NearWalletButton>();
        Assert.Equal(isShown, button.ActiveSelf);

        // The answer is turned round after the button has read it. Hiding and showing a visible
        // button must not make it ask again.
        Switch(isShown ? "false" : "true");
        if (isShown)
            button.SetActive(false);
        if (isShown)
            button.SetActive(true);
        raft.App.Step();
        Assert.Equal(isShown, button.ActiveSelf);
    }

    [Fact]
    public void Tiles_with_one_id_are_told_from_both_sides()
    {
        var told = new List<string>();
        raft.App.Host.Log.Logged += (text, _, _) => told.Add(text);
        var tiles = BaseWorldSegment.objects[0].Transform.Parent!.Object.Add<RaftDebug>();
        tiles.Transform.GetChild(0).Object.Name = "First";
        tiles.Transform.GetChild(3).Object.Name = "Fourth";
        // One equal pair, children 0 and 3, gives two messages.
        tiles.Transform.GetChild(3).Object.Get<BaseWorldSegment>()!.id = tiles.Transform.GetChild(0).Object.Get<BaseWorldSegment>()!.id;
        tiles.GetDuplicates();
        Assert.Equal(["First Child: 0 has same ID as Fourth Child: 3", "Fourth Child: 3 has same ID as First Child: 0"], told);
    }

    private static void Switch(string answer)
    {
        _ = SDKManager.RemoteConfig.Initialize();
        FakeSdk.RemoteValues.Arrive(("SHOW_NEAR_BUTTON", answer));
    }
}
