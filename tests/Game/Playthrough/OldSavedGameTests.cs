using Driftrow.Playtest;

namespace Driftrow.Tests.Playthrough;

/// <summary>
/// The file under tests/Game/saves stands for the games that players already have, so it is never made anew or edited.
/// A tile is stored under its place on the map: whoever moves one must carry its record over.
/// </summary>
public sealed class OldSavedGameTests
{
    /// <summary>Owned from the beginning, and therefore not stored.</summary>
    private static readonly string[] startTiles = ["raft-1.1.0", "raft-1.2.0", "raft-1.3.0", "raft-1.1.-1", "raft-1.2.-1", "raft-1.3.-1"];

    [Fact]
    public void Six_hours_of_the_first_release_load_with_all_tiles_and_money()
    {
        var saved = SavedGame.Load("version-1.4.0");
        var bought = saved.Texts.Keys.Where(static key => key.StartsWith("world.raft-", StringComparison.Ordinal));
        using var app = saved.Open();
        AppStart.Run(AppOptions.Unattended);
        Assert.True(app.RunUntil(static () => Player.instance != null));
        app.Step(2);

        var owned = BaseWorldSegment.objects.FindAll(static tile => tile.isOwned);
        Assert.Empty(bought.Select(static key => key["world.".Length..]).Concat(startTiles).Except(owned.Select(static tile => tile.id)));
        Assert.Equal(105, owned.Count);
        Assert.Equal(4, owned.Count(static tile => tile.state == BaseWorldSegment.State.BROKEN));
        Assert.Equal(68_121_138, Currencies.money.amount);
    }
}
