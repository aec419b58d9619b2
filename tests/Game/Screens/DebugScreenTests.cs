using Driftrow.Tests.Island;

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
        Currencies.money.Add(5);
        raft.Restart();
        Assert.Equal(0, Currencies.money.amount);
    }
}
