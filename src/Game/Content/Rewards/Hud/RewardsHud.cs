using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The rewards client's tile and Discord button in the game's HUD, and the canvas on which its gems fly.</summary>
internal static class RewardsHud
{
    private const float TileSize = 148;
    private const int AboveHud = 1;

    private static readonly Template flyingGem = new("Flying Gem", static () => Gem(84).Object);

    /// <summary>
    /// Builds the tile and the canvas. The tile and the Discord button stay hidden until <see cref="KyrraUIHUD"/> shows them.
    /// </summary>
    public static KyrraUIHUD Build(Transform root, Canvas gameHud)
    {
        var box = Stack(Mascot.Face().Filling(8))
            .Named("Profile Box")
            .WithLook(RewardsStyle.MascotTile)
            .Sized(TileSize, TileSize)
            .At(Anchors.Top);
        var balance = BalancePill(40, Style.Body with { Size = 34 }, out var gem).Padded((12, 0, 16, 0)).High(58).At(Anchors.BottomRight);
        balance.MinWidth = TileSize;
        balance.MaxWidth = 2 * TileSize;
        var tile = Button(ButtonLook.Bare, null, box, balance)
            .Named("Rewards")
            .Sized(TileSize, TileSize + 40)
            .Padded(0)
            .WithAnimator(RewardsAnimations.Tile)
            .Hidden();
        gameHud.Find<UiElement>("Menu")!.Put(tile);
        TilePrompts.AddTo(tile);

        var canvas = Make<Canvas>("Rewards Hud");
        canvas.Transform.SetParent(root, keepWorld: false);
        canvas.SortOrder = AboveHud;
        return canvas.Object.Add<KyrraUIHUD>(hud =>
        {
            hud.panel = tile.Object;
            hud.dashboardViewButton = tile;
            hud.profileBox = tile.Get<Animator>();
            hud.gemUI = flyingGem;
            hud.gemTarget = gem.Transform;
            hud.discordButton = gameHud.Find<Button>("Discord")!;
        });
    }
}
