using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>
/// Builds the HUD. Its elements are in the corners to keep the raft visible, and the bottom ones fade out while a screen is open.
/// </summary>
public static partial class Hud
{
    private const int BelowScreens = 0;
    private const float EdgeMargin = 40;

    public static Canvas Build()
    {
        var canvas = Make<Canvas>("Hud");
        canvas.SortOrder = BelowScreens;
        canvas.Put(Thumbstick.Build());
        var panel = canvas
            .Put(
                Stack(
                    AlarmGlow.Build().Hidden().Out(out var warning),
                    InventoryCorner(out var goods, out var money).Out(out var inventory),
                    Menu(out var map).Out(out var menu),
                    Quests().Out(out var quests),
                    Boosts().Out(out var boosts),
                    Countdown(out var timer),
                    // The last, so that its open menu covers the others.
                    Gear().Out(out var gear)
                )
            )
            .Named("Panel")
            .Filling();
        AddPopUps(panel);
        canvas.Object.Add<Animator>(a => a.Controller = InterfaceStates.Hud);
        canvas.Object.Add<HudCoverage>(c => c.Containers.AddRange([inventory, menu, gear, quests, boosts]));
        canvas.Object.Add<UIHudScreen>(hud =>
        {
            hud.panel = panel.Object;
            hud.startHidden = false;
            hud.playSound = false;
            hud.isPartOfGameView = true;
            hud.inventoryDisplay = goods;
            hud.moneyAnimator = money;
            hud.mapButton = map.Object;
            hud.vipTimerUI = timer.Object;
            hud.sharkAttackWarning = warning.Object;
            hud.useFlashingBorderForSharkAttack = true;
        });
        return canvas;
    }

    /// <summary>Builds the timer that shows the seconds left on the bonus island.</summary>
    private static UiElement Countdown(out UiElement timer)
    {
        var pill = Row(
                Picture(Widgets.Icons.Of("clock"), 92),
                Text("", Style.Number).With(static t => t.Wraps = false).Out(out var seconds)
            )
            .Named("Countdown")
            .WithLook(Style.Pill)
            .Padded((24, 8, 44, 8))
            .Spaced(14)
            .At(Anchors.Top, 0, -EdgeMargin)
            .Out(out timer);
        pill.Object.Add<UITimer>(t => t.timeText = seconds);
        return pill;
    }

    /// <summary>Adds the large pop-up texts in the middle of the screen, such as a countdown.</summary>
    private static void AddPopUps(UiElement panel)
    {
        var middle = panel.Put(Make<UiElement>("Pop-ups").At(Anchors.Center, 0, 300));
        middle.Object.Add<UITextPopUp>(static p =>
            p.textTemplate = new Template(
                "Pop-up",
                static () =>
                {
                    var text = Text("", Style.Title with { Size = 150 }, TextAlign.Center)
                        .With(static t => t.Wraps = false)
                        .At(Anchors.Center);
                    var holder = Stack(text.Named("Window")).At(Anchors.Center);
                    holder.Object.Add<Animator>(static a => a.Controller = HudStates.PopUp);
                    return holder.Object;
                }
            )
        );
    }
}
