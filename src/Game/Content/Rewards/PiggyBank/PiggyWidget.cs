using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Rewards;

/// <summary>
/// The piggy bank's card on the dashboard: a pig that fills with colour, a progress bar, and the break and sign-in buttons.
/// </summary>
internal static class PiggyWidget
{
    public const string Name = "Piggy Bank Card";

    public static UiElement Build()
    {
        var empty = Picture(Icons.Of("pig"), 190).With(static p => p.Tint = new Color(0.62f, 0.56f, 0.52f, 0.4f));
        var fill = Picture(Icons.Of("pig"), 190)
            .With(static p =>
            {
                p.FillFrom = FillFrom.Bottom;
                p.FillAmount = 0;
            });
        var bar = Make<ProgressBar>("Fill").Hidden();
        var text = Text(PiggyBankProgress.GuestText, Style.Small);
        var smash = TextButton("Break it!", Style.Green, null, "hammer").Hidden();
        var signIn = TextButton("Sign in", Style.Blue, null).Hidden();
        var card = Row(
                Stack(empty, fill).Sized(190, 190),
                Column(Text("Piggy Bank", Style.Heading), bar, text, smash, signIn).Spaced(Style.SmallGap).EqualWidth()
            )
            .Named(Name)
            .WithLook(Style.Card)
            .Padded(Style.Gap)
            .Spaced(Style.Gap);
        var level = card.Object.Add<UIPiggyFill>(f => f.fill = fill);
        card.Object.Add<PiggyBankProgress>(widget =>
        {
            widget.slider = bar;
            widget.sliderText = text;
            widget.breakButton = smash;
            widget.signInButton = signIn;
            widget.OnRefreshedEvent.AddPersistent(level.Refresh);
            // When the pig is full, the break button replaces the text "Play for 0 more minutes to break".
            widget.OnRefreshedEvent.AddPersistent(_ => text.Object.SetActive(!smash.Object.ActiveSelf));
        });
        return card;
    }
}
