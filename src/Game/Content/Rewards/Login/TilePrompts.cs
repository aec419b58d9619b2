/*
 * Adds two prompts to the HUD's rewards tile: an "offline" badge that is also the button for
 * starting the login, and a bubble about earning QRIX. The components added with them decide when
 * they show.
 */
using Driftrow.Widgets;
using KyrraSDK;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Rewards;

/// <summary>The "offline" badge and the first-earnings hint on the HUD's rewards tile.</summary>
internal static class TilePrompts
{
    public static void AddTo(UiElement tile)
    {
        var sign = Button(ButtonLook.Bare, null, Text("offline", Style.OnBadge with { Size = 32 }).With(static t => t.Wraps = false))
            .Named("Start Login")
            .WithLook(Style.Badge)
            .Padded((14, 2))
            .With(static b => b.MinHeight = 0);
        tile.Put(sign).At(Anchors.Top, 0, 16).Object.Add<KyrraUIStartLogin>(prompt => prompt.button = sign);

        var bubble = Row(Picture(Icons.Of("gem"), 60), Text("Harvests earn QRIX!", Style.Body).With(static t => t.Wraps = false))
            .Named("Window")
            .WithLook(Style.Pill)
            .Padded((22, 14, 30, 14))
            .Spaced(Style.SmallGap)
            .Wide(470);
        var holder = tile.Put(Stack(bubble))
            .Named("First Earn")
            .Sized(470, 90)
            .At(Anchors.Left, -16)
            .With(static b => b.AnchorPivot = new Vector2(1, 0.5f));
        holder.Object.Add<Animator>(static a => a.Controller = PrizeAnimations.PopUp);
        // Sits on the tile, not on the bubble it targets, so it does not depend on the bubble
        // being active.
        tile.Object.Add<KyrraUIOnboardPrompt>(prompt =>
        {
            prompt.id = "firstEarn";
            prompt.target = holder.Object;
            prompt.canBeSeen = static () => HintVisibility.IsHudVisible();
        });
    }
}
