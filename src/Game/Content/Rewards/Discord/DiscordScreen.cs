/*
 * Builds the daily mission window and the rows for a list of missions. Build creates the parts for
 * loading, progress, unlocked code and claimed mission together in one panel, then passes the
 * panel to RewardsFrame.Of, whose setup callback stores the parts in the ScreenDiscordSignIn. That
 * component decides what is visible, since nothing is hidden here. TaskRow is independent of the
 * window: it returns a row with its own component and leaves placing it to the caller.
 */
using Driftrow.Widgets;
using KyrraSDK;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Rewards;

/// <summary>The daily Discord mission: in progress, code unlocked, or claimed.</summary>
public static class DiscordScreen
{
    private static readonly TextLook lightText = RewardsStyle.TextOnDark;
    private static readonly BoxLook cardLook = RewardsStyle.DarkCard;

    public static ScreenDiscordSignIn Build(Transform parent)
    {
        // Declared before the window because the close button's callback captures it. It is null
        // until RewardsFrame.Of has returned, so the callback may use it only on a click, not
        // while the window is being built.
        ScreenDiscordSignIn? screen = null;
        var flame = Centered(Picture(Icons.Of("flame"), 210));
        var description = Text("", lightText with { Size = 56 }, TextAlign.Center);
        var loading = Centered(RewardsWidget.LoadingWheel(130, Color.White));
        var progress = Progress(out var bar, out var minutes);
        var redeem = Note("Done! Copy your code and enter it on the invite's page.");
        var claimed = Column(Centered(Picture(Icons.Of("check"), 190)), Note("Claimed! A new mission comes tomorrow.")).Spaced(Style.Gap);
        var locked = Row(Picture(Icons.Of("lock"), 76), Text("Your code is locked", lightText))
            .Aligned(Justify.Center)
            .Spaced(Style.SmallGap)
            .Filling();
        var unlocked = UnlockedCodeRow(out var code, out var copy);
        // Locked and unlocked rows fill the same box of fixed height, so the window keeps its size
        // when the code is unlocked.
        var codeBox = Stack(locked, unlocked).High(164).WithLook(cardLook);
        // The null means that no click action is attached here; the button reaches the screen
        // component as Verifybutton.
        var invite = TextButton("Open the invite", Style.Green, null, "chat");
        var window = RibbonPanel("Daily Mission", flame, description, loading, progress, redeem, claimed, codeBox, invite)
            .WithLook(RewardsStyle.DarkPanel)
            .Wide(900)
            .WithChildren(CloseButton(() => screen!.Hide(true)));
        // The assignment matters as much as the return value: it sets the variable that the close
        // button reads.
        return screen = RewardsFrame.Of<ScreenDiscordSignIn>(
            parent,
            "Discord Mission",
            window,
            RewardsFrame.FeatureOrder,
            setup: s =>
            {
                s.Verifybutton = invite;
                s.copybutton = copy;
                s.progressSlider = bar;
                s.hideIfOnboarding = true;
                s.inProgressSetup = progress.Object;
                s.redeemSetup = redeem.Object;
                s.claimedSetup = claimed.Object;
                s.flameSetup = flame.Object;
                s.loadingSetup = loading.Object;
                s.codeSetup = codeBox.Object;
                s.codeLockedSetup = locked.Object;
                s.codeUnLockedSetup = unlocked.Object;
                s.codeText = code;
                s.maxTimeText = minutes;
                // The button was returned without its label, so the label is looked up among its
                // children. Inactive objects are included, because the lookup would otherwise find
                // nothing if the button were inactive at this moment.
                s.copyText = copy.GetInChildren<Label>(includeInactive: true)!;
                s.descriptionText = description;
            }
        );
    }

    /// <summary>A row for a list of missions.</summary>
    public static UIDiscordTaskItem TaskRow()
    {
        var claim = TextButton("Claim", Style.Green, null);
        var waiting = Picture(Icons.Of("lock"), 76);
        // Turns markup off, so that characters such as "<" in a mission's text appear as written
        // instead of being read as tags.
        var description = Text("", Style.Body).EqualWidth().With(static t => t.IsRich = false);
        var row = Row(description, Chip(Icons.Of("flame"), "", out _, out var flames), claim, waiting)
            .WithLook(Style.Card)
            .Padded(Style.Gap)
            .Spaced(Style.Gap);
        // The claim button and the lock are both in the row at first. The component gets their
        // objects as the states "can claim" and "cannot claim" and has to hide the one that does
        // not apply.
        return row.Object.Add<UIDiscordTaskItem>(item =>
        {
            item.description = description;
            item.flameReward = [flames];
            item.claimButton = claim;
            item.canClaimSetup = claim.Object;
            item.cannotClaimSetup = waiting.Object;
        });
    }

    /// <summary>
    /// Sets the alignment on the element itself, so one child can be centred without changing how
    /// its column aligns the others. It returns the same element, which allows wrapping a part in
    /// place.
    /// </summary>
    private static UiElement Centered(UiElement element) => element.With(static e => e.AlignSelf = Align.Center);

    private static Label Note(string text) => Text(text, lightText with { Size = 38 }, TextAlign.Center);

    /// <summary>
    /// Number and unit are separate labels, so the component writes only the value into minutes and
    /// the fixed "min" stays. The bar grows into the width that the clock and the labels leave.
    /// </summary>
    private static UiElement Progress(out ProgressBar bar, out Label minutes) =>
        Row(
                Picture(Icons.Of("clock"), 76),
                Make<ProgressBar>("Play Time").High(52).Growing().WithLook(cardLook with { Radius = 200 }).Out(out bar),
                Text("", lightText).Out(out minutes),
                Text("min", lightText)
            )
            .Spaced(Style.SmallGap);

    /// <summary>
    /// The code takes the width left beside the copy button. It is shown literally and on one line,
    /// because markup or a line break would change what the player reads and types.
    /// </summary>
    private static UiElement UnlockedCodeRow(out Label code, out Button copy) =>
        Row(
                Text("", lightText with { Size = 60, Color = Color.Hex(0xFFDC31) }, TextAlign.Center)
                    .EqualWidth()
                    .With(static t =>
                    {
                        t.IsRich = false;
                        t.Wraps = false;
                    })
                    .Out(out code),
                TextButton("COPY", Style.Blue, null).Wide(290).Out(out copy)
            )
            .Spaced(Style.Gap)
            .Padded((Style.Gap, 0))
            .Filling();
}
