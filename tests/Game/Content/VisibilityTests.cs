/*
 * Opens a saved game in a window of a given size, puts the player at chosen places and checks what
 * is drawn there: speech bubbles, prices, signs, goods and the map. Start prepares that game and
 * closes its welcome screens. AreaOf turns interface elements into rectangles of the window, so
 * that overlaps and sizes can be compared. Most checks follow a short run, because fading and
 * layout take some time to settle.
 */
using System.Drawing;
using System.Numerics;
using Code.ZPSDKControllers;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Ui;
using Driftrow.Playtest;

namespace Driftrow.Tests.Content;

/// <summary>What must stay in sight on a grown raft, in an upright and in a wide window.</summary>
public sealed class VisibilityTests
{
    /// <summary>
    /// Both speakers say the same, so the widths of their bubbles can be compared.
    /// </summary>
    private const string LongLine = "Ahoy! The wind took my letters. Five of them! Help me look?";

    private static Player Sailor => Player.instance!;

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void Bubbles_keep_their_size_stay_inside_the_window_and_do_not_overlap(int width, int height)
    {
        using var app = Start(width, height);
        var visitor = Scenes.FindAll<QuestCharacter>().First(static v => v.Object.IsActive);
        var widths = new List<float>();
        // Three places around the visitor, so the bubbles come close to each other from different
        // sides.
        foreach (var offset in new Vector3[] { new(-1.5f, 0, 0), new(-2.5f, 0, -2), new(1.2f, 0, -0.5f) })
        {
            Sailor.Teleport(visitor.Transform.Position + offset);
            app.Run(1.5);
            visitor.thoughts!.Show(LongLine, force: true, 5, CharacterDialog.DialogType.SPEECH);
            Sailor.thoughts!.Show(LongLine, force: true, 5, CharacterDialog.DialogType.THOUGHT);
            app.Run(1);

            // A bubble with no alpha is dropped here, so the count of two below also proves that
            // both are showing.
            RectangleF[] plates =
            [
                .. new[] { visitor.thoughts, Sailor.thoughts }
                    .Where(static b => b.Get<Canvas>()!.Alpha > 0)
                    .Select(static b => AreaOf(b.dialogText.ParentElement!)),
            ];
            Assert.Equal(2, plates.Length);
            Assert.All(plates, plate => Assert.True(new RectangleF(0, 0, width, height).Contains(plate), $"{plate}"));
            Assert.False(plates[0].IntersectsWith(plates[1]), $"{plates[0]} meets {plates[1]}");
            widths.AddRange(plates.Select(static plate => plate.Width));
        }

        // Compares the widest of six plates, two at each place, with the narrowest: 3% of
        // difference is allowed, wherever the speakers stand in the window.
        Assert.InRange(widths.Max() / widths.Min(), 1, 1.03);
    }

    [Fact]
    public void A_wreck_shows_its_price_at_once_and_a_visitors_sign_gives_way_to_the_player()
    {
        using var app = Start(540, 960);
        // Without a building and with a price above zero, so there is something to pay and no hut
        // in the way.
        var tile = BaseWorldSegment.objects.First(static t =>
            t is { state: BaseWorldSegment.State.ACTIVE, hasBuilding: false, unlockCost: > 0 }
        );
        tile.SetState(BaseWorldSegment.State.BROKEN, notInitialLoad: true);
        app.Step(3);
        var station = tile.GetInChildren<RepairWorldSegment>()!;
        Assert.True(station.repairCostUI.IsActive);
        Assert.Equal(Currency.Format(station.costToRepair), station.repairCostAmountLeft.Text);

        // The payment is skipped by setting the flag, so only the change of the sign from price to
        // repair is tested.
        station.paidFor = true;
        app.Step(2);
        Assert.Contains(station.GetAllInChildren<Label>(), static label => label.Text == "Repair");

        var visitor = Scenes.FindAll<QuestCharacter>().First(static v => v.Object.IsActive && !v.quest.completedAndCollected);
        // The sign hangs beside the visitor under a common parent, not below the visitor.
        var sign = visitor.Transform.Parent!.Find("Quest Sign/Sign")!.Object.Get<Canvas>()!;
        // First a place where the sign must vanish, then one where it must be back; the other
        // order would not show that it returns.
        foreach (var (offset, alpha) in new (Vector3, float)[] { (new(0, 0, 1.2f), 0), (new(-2, 0, 0), 1) })
        {
            Sailor.Teleport(visitor.Transform.Position + offset);
            visitor.thoughts!.Hide();
            app.Run(1.5);
            Assert.Equal(alpha, sign.Alpha);
        }
    }

    [Fact]
    public void A_market_fades_in_a_close_up_of_the_player_behind_it_but_not_in_its_own()
    {
        using var app = Start(540, 960);
        RemoteParameters.useShopSwapping = true;
        var market = UISaleShopScreen.shopViewOrder.Find(static shop => shop.DisplayName == "Fish")!;
        // Four units behind the market along z, and the player stays there for both screens.
        Sailor.Teleport(market.Transform.Position + new Vector3(0, 0, 4));
        market.segment!.onClick.Invoke();
        app.Run(1);
        Assert.Equal((true, 0), (UISaleShopScreen.instance!.isVisible, Clip()));

        // The shop is closed before the loot screen opens, so the clip values differ only by the
        // screen: 0 in the market's own, 1 in the close-up of the player.
        UISaleShopScreen.instance.Hide();
        UILootScreen.instance!.Show("Golden Albatross", isFree: false);
        app.Run(1);
        Assert.Equal(1, Clip());

        float Clip() => market.shopMesh!.Material.GetFloat(Material.Clip);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void A_full_bag_stays_a_narrow_column_and_the_map_opens_on_the_whole_raft(int width, int height)
    {
        using var app = Start(width, height);
        // Fills the bag with the first 24 kinds by their number, a large amount of each, to make
        // the list as long and its figures as wide as they get here.
        for (var kind = 0; kind < 24; kind++)
            Sailor.inventory!.AddResource((ResourceManager.Type)kind, 1500);
        app.Run(0.5);
        var goods = AreaOf(UIHudScreen.instance!.inventoryDisplay.Get<UiElement>()!);
        // At most 12% of the window: of 540 by 960 that is 62,208 square units.
        Assert.InRange(goods.Width * goods.Height / (width * height), 0, 0.12);

        app.ClickOn("map");
        app.Run(1);
        var map = UIMapScreen.instance!;
        // The larger count of cells sets the size of a cell: 10 by 6 cells on a map 500 wide give
        // 50, and the raft takes 500 by 300. That must fit the view without scrolling.
        var cell = map.map.Size.X / MathF.Max(map.Grid.Cells.X, map.Grid.Cells.Y);
        Assert.True(map.Grid.Cells.X * cell <= map.scrollView.Size.X && map.Grid.Cells.Y * cell <= map.scrollView.Size.Y);
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 720)]
    public void No_sign_shows_under_the_goods_or_the_buttons_of_the_hud(int width, int height)
    {
        using var app = Start(width, height);
        for (var kind = 0; kind < 8; kind++)
            Sailor.inventory!.AddResource((ResourceManager.Type)kind, 12);
        var hud = UIHudScreen.instance!;
        // Counts the signs that were really in the way; if none were, the test would have proved
        // nothing, so the end asks for more than zero.
        var hidden = 0;
        foreach (var hut in Scenes.FindAll<StockHut>().Where(static hut => hut.segment!.isOwned))
        {
            // Left and right of the player, where the goods and the buttons are.
            foreach (var x in new[] { -4, 4 })
            {
                Sailor.Teleport(hut.Transform.Position + new Vector3(x, 0, -5));
                app.Run(1.5);
                RectangleF[] areas = [AreaOf(hud.inventoryDisplay!.Get<UiElement>()!), AreaOf(hud.mapButton!.Get<UiElement>()!)];
                foreach (var sign in Scenes.FindAll<Canvas>().Where(static c => c.Object.Layer == Layers.Of("Signs") && c.Alpha > 0))
                {
                    var content = sign.Transform.GetChild(0).Object.Get<UiElement>()!;
                    // The sign is shrunk by 2 on each side, 100 by 40 to 96 by 36, so edges that
                    // barely touch do not count.
                    if (!Array.Exists(areas, area => area.IntersectsWith(RectangleF.Inflate(AreaOf(content), -2, -2))))
                        continue;
                    // The canvas itself is still visible here, as the loop picks only such ones;
                    // it is the content inside it that must have faded.
                    Assert.Equal(0, content.Alpha);
                    hidden++;
                }
            }
        }

        Assert.True(hidden > 0);
    }

    private static HeadlessApp Start(int width, int height)
    {
        // One visitor is still waiting.
        var saved = SavedGame.Load(SavedGame.OneHour);
        // Has to go before the save is opened, as the quest counts as unfinished only while its
        // entry is missing.
        saved.Texts.Remove("quest.picnic");
        var app = saved.Open();
        app.Window.Size = new Vector2(width, height);
        app.StartGame().Run(2);
        // Screens may lie on top of each other, so they are closed from the top until none is
        // left. This ends only because HideInstant takes a screen off the stack at once.
        while (Host.Current.Get<OpenScreens>().Top is { } welcome)
            welcome.HideInstant();
        return app;
    }

    private static RectangleF AreaOf(UiElement element)
    {
        // Takes two opposite corners, measured from the element's centre. The smaller values and
        // absolute differences keep the rectangle valid if an axis is flipped: (100, 300) and
        // (200, 250) become x 100, y 250, width 100, height 50.
        var (from, to) = (element.ToScreen(element.Size / -2), element.ToScreen(element.Size / 2));
        return new RectangleF(new Vector4(Vector2.Min(from, to), MathF.Abs(to.X - from.X), MathF.Abs(to.Y - from.Y)));
    }
}
