using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>
/// What always lies over the raft. Everything keeps to the corners, and the lower ones make room while a screen is open, so
/// that the raft stays what one looks at.
/// </summary>
public static partial class Hud
{
    private const int BelowScreens = 0;
    private const float Edge = 40;

    public static Canvas Build()
    {
        var canvas = Make<Canvas>("Hud");
        canvas.SortOrder = BelowScreens;
        canvas.Put(Thumbstick.Build());
        var panel = canvas
            .Put(
                Stack(
                    AlarmGlow.Build().Hidden().Out(out var warning),
                    Belongings(out var goods, out var money),
                    Menu(out var map),
                    Quests(),
                    Boosts(),
                    Countdown(out var timer)
                )
            )
            .Named("Panel")
            .Filling();
        PopUps(panel);
        canvas.Object.Add<Animator>(a => a.Controller = InterfaceStates.Screen);
        canvas.Object.Add<UIHudScreen>(hud =>
        {
            hud.panel = panel.Object;
            hud.startHidden = false;
            hud.playSound = false;
            hud.isPartOfPicture = true;
            hud.inventoryDisplay = goods;
            hud.moneyAnimator = money;
            hud.mapButton = map.Object;
            hud.vipTimerUI = timer.Object;
            hud.sharkAttackWarning = warning.Object;
            hud.useFlashingBorderForSharkAttack = true;
        });
        return canvas;
    }

    /// <summary>Seconds left on the bonus island.</summary>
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
            .At(Anchors.Top, 0, -Edge)
            .Out(out timer);
        pill.Object.Add<UITimer>(t => t.timeText = seconds);
        return pill;
    }

    /// <summary>Short calls in the middle, as before a race.</summary>
    private static void PopUps(UiElement panel)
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
