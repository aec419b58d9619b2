/*
 * Plays the merge grid with drags and taps and compares it with a one-line picture of its first
 * twelve cells. Place turns a cell number into a screen position, and At finds the single tile
 * there. Drag and Tap run 0.3 s afterwards, as At only accepts a tile less than one unit from its
 * cell. Picture looks up all 24 cells before it keeps twelve, so a missing or doubled tile further
 * down fails a test too.
 */
namespace Driftrow.Tests.Kits;

public sealed class MergeGridTests : KitFixture
{
    /// <summary>
    /// Cells 0 to 3 hold a 1 and cell 5 a chest; 8 to 11 are locked, with a 3 under the lock of 10.
    /// </summary>
    private const string Initial = "1 1 1 1 . chest1 . . # # #3 #";

    [Theory]
    [InlineData(0, 1, ". 2 1 1 . chest1 . . # # #3 #")]
    [InlineData(0, 5, "chest1 1 1 1 . 1 . . # # #3 #")]
    [InlineData(0, 7, ". 1 1 1 . chest1 . 1 # # #3 #")]
    [InlineData(0, 8, Initial)]
    [InlineData(10, 4, Initial)]
    [InlineData(4, 0, Initial)]
    public void A_drop_merges_swaps_moves_or_returns_and_survives_a_restart(int from, int to, string expected)
    {
        // From cell 0, a drop on 1 merges two 1s into a 2, on 5 swaps with the chest and on 7
        // moves. The lock at 8 refuses it, and neither the locked 10 nor the empty 4 can be
        // dragged.
        Open(KitCatalog.MergeGrid);
        Drag(from, to);
        Assert.Equal(expected, Picture());

        // Leaving for another scene and restarting means that the second picture has to come from
        // what was stored.
        Scenes.Load(KitCatalog.PowerBar);
        App.Run(0.5);
        Restart(KitCatalog.MergeGrid);
        Assert.Equal(expected, Picture());
    }

    [Fact]
    public void A_merge_unlocks_its_target_and_the_top_kind_only_swaps()
    {
        Open(KitCatalog.MergeGrid);
        foreach (var (cell, kind) in new[] { (0, "3"), (1, "5"), (2, "5") })
            At(cell).item = ItemDatabase.SpawnItem(kind);
        // Kept because two 5s look the same in the picture: only finding this very tile in cell 2
        // proves the swap.
        var top = At(1);
        Drag(0, 10);
        Drag(1, 2);

        Assert.Equal(". 5 5 1 . chest1 . . # # 4 #", Picture());
        Assert.Same(top, At(2));
    }

    [Fact]
    public void The_first_tap_selects_and_further_ones_fill_the_nearest_free_slots()
    {
        Open(KitCatalog.MergeGrid);
        var frame = Scenes.FindFirst<UIItemSelectionIcon>()!.Get<Image>()!;
        Assert.False(frame.Enabled);

        // Outside the grid, a drop counts as a tap.
        App.Drag(Place(5), new Vector2(2, 2));
        App.Run(0.3);
        Assert.Equal(Initial, Picture());
        Assert.True(frame.Enabled && Vector2.Distance(frame.ScreenPosition, Place(5)) < 1);

        // The chest in 5 fills its neighbours 4 and 6 first and then 7, which is two cells away in
        // rows of four.
        foreach (var filled in new[] { 4, 6, 7 })
        {
            Assert.False(At(filled).hasItem);
            Tap(5);
            Assert.True(At(filled).hasItem);
        }

        var full = Picture();
        // No free cell is left, so a further tap must change nothing.
        Tap(5);
        Assert.Equal(full, Picture());
    }

    [Fact]
    public void The_settings_change_the_reaction_to_a_drop()
    {
        Open(KitCatalog.MergeGrid);
        MergeSettings.swapPositionOfIncompatibleItemsOnMerge = false;
        MergeSettings.canMoveItemsIntoEmptyLockedSlots = true;
        MergeSettings.selectItemAfterMerge = true;
        MergeSettings.selectItemAfterFailedMerge = true;

        // With swapping off, the 1 returns to cell 0 and is selected as a failed merge.
        Drag(0, 5);
        Assert.True(At(0).isSelected);
        Drag(0, 1);
        Assert.True(At(1).isSelected);
        // The lock changes places with the item: cell 8 then holds the 1 and cell 2 is locked.
        Drag(2, 8);
        Assert.Equal(". 2 # 1 . chest1 . . 1 # #3 #", Picture());
    }

    [Fact]
    public void The_quest_reports_at_every_change_and_its_delivery_opens_cells()
    {
        Open(KitCatalog.MergeGrid);
        var reports = 0;
        Scenes.FindFirst<MergeQuest>()!.onCompleted.Add(() => reports++);
        At(0).item = ItemDatabase.SpawnItem("3");
        Drag(0, 10);
        // This merge makes nothing that the quest takes, but as a change of the grid it brings the
        // second report.
        Drag(1, 2);
        Assert.Equal(2, reports);

        App.Run(0.5);
        App.ClickOn("Deliver");
        App.Step();
        // The delivery has taken the 4 from cell 10 and opened cells 8 to 11.
        Assert.Equal(". . 2 1 . chest1 . . . . . .", Picture());
        Assert.Contains("Octopus  0/2", App.ScreenText);
    }

    [Fact]
    public void Tiles_follow_a_resize_and_quitting_in_a_drag_keeps_the_last_cell()
    {
        Open(KitCatalog.MergeGrid);
        App.Window.Size = new Vector2(1280, 720);
        App.Step(3);
        Assert.Equal(Initial, Picture());
        // Cell 23 is the last one, so the far end of the grid must lie within the smaller window.
        Assert.InRange(Place(23).Y, 40, 720);

        App.Press(Place(5));
        App.Step();
        App.MoveTo(Place(1));
        App.Step(2);
        // The button is still down here, so the chest must be stored in cell 5, where the drag
        // began.
        Restart(KitCatalog.MergeGrid);
        Assert.Equal(Initial, Picture());
        Assert.StartsWith("""{"itemSlots":[{"gridSlot":0,"itemID":"1","isLocked":false},""", Preferences.GetText("MergeGrid"));
    }

    [Theory]
    [InlineData("{broken", Initial)]
    [InlineData(
        """{"itemSlots":[{"gridSlot":3,"itemID":"2"},{"gridSlot":3,"itemID":"4"},{"gridSlot":99,"itemID":"gone"},null]}""",
        "4 . # 2 # # # # # # # #"
    )]
    public void A_stored_grid_that_does_not_fit_is_restored_as_far_as_it_goes(string stored, string expected)
    {
        // In the second case, the first entry gets cell 3. The next one wants it too and goes to
        // cell 0, and the one with cell 99 and an unknown item leaves an empty tile in cell 1. The
        // rest is locked. Unreadable text gives the initial grid.
        Preferences.SetText("MergeGrid", stored);
        Open(KitCatalog.MergeGrid);
        Assert.Equal(expected, Picture());
    }

    private static Vector2 Place(int cell) => GridSlot.WithIndex(cell)!.Get<UiElement>()!.ScreenPosition;

    /// <summary>The one tile that is seen over a cell.</summary>
    private static UIItemSlot At(int cell) =>
        UIItemSlot.objects.Single(slot => Vector2.Distance(slot.Get<UiElement>()!.ScreenPosition, Place(cell)) < 1);

    /// <summary>The first three rows: a kind, "." for a free tile, "#" for a lock.</summary>
    private static string Picture() =>
        string.Join(
            ' ',
            Enumerable.Range(0, 24).Select(At).ToList().Take(12).Select(slot => slot.isLocked ? $"#{slot.item?.id}" : slot.item?.id ?? ".")
        );

    private void Drag(int from, int to)
    {
        App.Drag(Place(from), Place(to));
        App.Run(0.3);
    }

    private void Tap(int cell)
    {
        App.Click(Place(cell));
        App.Run(0.3);
    }
}
