/*
 * Builds the login window, whose four steps are all created up front, hidden, in one panel.
 * Assemble calls a builder method for each step. The KyrraUILogin does not exist at that time, so
 * the builders queue actions in wiring, and the setup callback of RewardsFrame.Of runs them to
 * hand over the step's parts. Callbacks for clicks use the screen field instead, which is set once
 * RewardsFrame.Of returns. Moving between the steps is left to the KyrraUILogin.
 */
using Driftrow.Content.Interface;
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Rewards;

/// <summary>The login screen with its four steps: benefits, providers, e-mail address, passcode.</summary>
internal sealed class LoginScreen
{
    /// <summary>
    /// The longest address that mail servers accept. Field applies the limit to the passcode input
    /// too, since both inputs come from there.
    /// </summary>
    private const int MaxEmailLength = 254;

    /// <summary>
    /// Makes one button for a sign-in provider, with logo and name left empty for the component.
    /// The fixed sizes fit together: of the height of 210 the padding takes 27, leaving 183 for a
    /// logo of 104 and a name of 48. Names are literal and on one line, so a long one cannot push
    /// the logo away.
    /// </summary>
    private static readonly Template providerButton = new(
        "Provider",
        static () =>
        {
            var button = Button(
                Style.Blue,
                null,
                Column(
                        Make<RawImage>("Logo").Sized(104, 104).Out(out var logo),
                        Text("", Style.Body, TextAlign.Center)
                            .Wide(210)
                            .High(48)
                            .With(static t =>
                            {
                                t.IsRich = false;
                                t.Wraps = false;
                            })
                            .Out(out var name)
                    )
                    .Aligned(Justify.Center, Align.Center)
            );
            return button
                .Sized(260, 210)
                .Padded((8, 8, 8, 19))
                .Object.Add<UILoginButton>(b =>
                {
                    b.button = button;
                    b.logo = logo;
                    b.displayText = name;
                })
                .Object;
        }
    );

    /// <summary>
    /// Assignments that wait for the login component. An entry must be added while the window is
    /// being built; one added after setup has run would have no effect.
    /// </summary>
    private readonly List<Action<KyrraUILogin>> wiring = [];
    /// <summary>
    /// Null while the steps are built and while the wiring runs. Wiring actions must therefore use
    /// their login parameter, and only click callbacks may read this field.
    /// </summary>
    private KyrraUILogin screen = null!;

    public static KyrraUILogin Build(Transform parent) => new LoginScreen().Assemble(parent);

    private static UiElement Benefit(string icon, string text) =>
        Row(Picture(Icons.Of(icon), 76), Text(text, Style.Heading).Growing()).Spaced(Style.Gap).Padded((30, 0));

    private static Label Note(string text) => Text(text, Style.Body, TextAlign.Center);

    private static Label ErrorText(string text) => Text(text, Style.Body with { Color = Style.Bad }, TextAlign.Center);

    /// <summary>
    /// The text also becomes the object's name, so changing a caption renames the object.
    /// </summary>
    private static Button Link(string text) =>
        Button(ButtonLook.Bare, null, Text(text, Style.Small with { Color = Style.Deep }))
            .Named(text)
            .Padded((26, 8))
            .WithLook(Style.Field with { Radius = 200, BorderWidth = 3 })
            .With(static b => b.MinHeight = 64);

    private static TextField Field(string name, string placeholder, float textSize) =>
        Make<TextField>(name)
            .High(116)
            .With(f =>
            {
                f.Placeholder = placeholder;
                f.TextLook = Style.Body with { Size = textSize };
                f.MaxLength = MaxEmailLength;
            });

    private KyrraUILogin Assemble(Transform parent)
    {
        var links = Row(Link("Terms of service").Out(out var terms), Link("Privacy policy").Out(out var privacy))
            .Aligned(Justify.Center)
            .Spaced(Style.Gap);
        // The arguments are evaluated first, which runs the four builders and fills wiring before
        // the frame is created. The title is empty because the component gets the label below and
        // sets it for the current step.
        var window = RibbonPanel("", Benefits(), Providers(), Email(), Passcode(), links, RewardsWidget.NoValueNotice(onDark: false))
            .Wide(920)
            .WithChildren(CloseButton(() => screen.Hide(true)));
        return screen = RewardsFrame.Of<KyrraUILogin>(
            parent,
            "Rewards Login",
            window,
            RewardsFrame.LoginOrder,
            playsOwnAnimation: true,
            setup: login =>
            {
                // Depends on RibbonPanel naming its title label "Title". The panel does not return
                // the label, so it is found by name.
                login.title = window.Find<Label>("Title")!;
                login.termsAndCondButton = terms;
                login.privacyPolicyButton = privacy;
                login.layoutsToRefresh = [window];
                wiring.ForEach(wire => wire(login));
            }
        );
    }

    /// <summary>
    /// The first step, with the choice between logging in and signing up. Unlike the other three it
    /// has no Actions row, as there is no earlier step to go back to.
    /// </summary>
    private UiElement Benefits()
    {
        var step = Step(
            Sunburst.BuildPanel(620).High(340).WithChildren(Mascot.Figure(330).At(Anchors.Bottom, 0, 8)),
            Benefit("gem", "Keep your QRIX safe"),
            Benefit("pig", "Break the piggy bank"),
            Benefit("gift", "Get prizes, avatars and raffles"),
            Row(
                    TextButton("Log in", Style.Blue, null).EqualWidth().Out(out var logIn),
                    TextButton("Sign Up", Style.Green, null).EqualWidth().Out(out var signUp)
                )
                .Spaced(Style.Gap)
        );
        wiring.Add(login =>
        {
            login.selectSetup = step.Object;
            login.loginButton = logIn;
            login.signupButton = signUp;
        });
        return step;
    }

    private UiElement Providers()
    {
        var grid = Column()
            .Spaced(Style.SmallGap)
            .Object.Add<UIGridBuilder>(static g =>
                g.rowTemplate = new Template("Providers", static () => Row().Aligned(Justify.Center).Spaced(Style.Gap).Object)
            );
        var email = TextButton("Use email", Style.Green, null, "letter");
        var hint = ErrorText("The providers could not be loaded. Please try again or use your email.").Hidden();
        var step = Step(
            Note("Choose a provider. Your browser will open for the sign-in."),
            hint,
            Scroll(grid.Get<UiElement>()).With(static s => s.MaxHeight = 700),
            Actions(email)
        );
        wiring.Add(login =>
        {
            login.loginSetup = step.Object;
            login.failureHints.Add(hint.Object);
            login.gridBuilder = grid;
            login.templateLoginButton = providerButton;
            // Makes the e-mail button a login button like those from the template, so the
            // component can treat it as one more provider. Only button is set, because it has a
            // fixed caption and no provider logo.
            login.kyrraLoginButton = email.Object.Add<UILoginButton>(b => b.button = email);
        });
        return step;
    }

    private UiElement Email()
    {
        var input = Field("Email", "you@example.com", 44);
        var send = TextButton("Get passcode", Style.Green, null);
        var picture = Picture(Icons.Of("letter"), 190).With(static p => p.AlignSelf = Align.Center);
        var error = ErrorLines("No passcode could be sent. Please try again.");
        var step = Step(picture, Note("Enter your email address to get a passcode."), input, error, Actions(send));
        wiring.Add(login =>
        {
            login.emailSetup = step.Object;
            login.emailInput = input;
            login.getPasscodeButton = send;
        });
        return step;
    }

    private UiElement Passcode()
    {
        var input = Field("Passcode", "5 digits", 60).Wide(340).With(static f => f.AlignSelf = Align.Center);
        var verify = TextButton("Verify", Style.Green, null);
        var instructions = Note("")
            .With(static t =>
            {
                t.IsRich = false;
                t.MaxHeight = 180;
            });
        var mailbox = TextButton("Open the mailbox", Style.Yellow, () => screen.OnClickMailbox(), "letter");
        var step = Step(instructions, mailbox, input, ErrorLines("That passcode did not work. Please check it."), Actions(verify));
        wiring.Add(login =>
        {
            login.codeSetup = step.Object;
            login.codeInstructions = instructions;
            login.codeInput = input;
            login.verifyPassCodeButton = verify;
        });
        return step;
    }

    /// <summary>
    /// Builds the bottom row of a step and adds a new back button to the login's list. Providers,
    /// Email and Passcode call it once each, so the list ends up with three buttons that do the
    /// same thing.
    /// </summary>
    private UiElement Actions(Button primary)
    {
        var back = TextButton("Back", Style.Blue, () => screen.OnClickBackButton()).Wide(240);
        wiring.Add(login => login.backButtons.Add(back));
        return Row(back, primary.EqualWidth()).Spaced(Style.Gap);
    }

    /// <summary>Builds the two error lines. Their space is reserved, so that the buttons do not move when an error appears.</summary>
    private UiElement ErrorLines(string failureHint)
    {
        // Starts hidden, while the label below is visible but empty: the hint is a fixed sentence
        // to switch on, the label takes a message at run time. Two lines of 48 make the 96 of the
        // column, so these heights must change together.
        var hint = ErrorText(failureHint).High(48).Hidden();
        var label = ErrorText("").High(48).With(static t => t.IsRich = false);
        wiring.Add(login => login.errorMessages.Add(label));
        wiring.Add(login => login.failureHints.Add(hint.Object));
        return Column(hint, label).High(96);
    }

    /// <summary>
    /// Steps start hidden so that the window never shows several at once before the component picks
    /// one.
    /// </summary>
    private static UiElement Step(params ReadOnlySpan<UiElement?> children) => Column(children).Spaced(Style.Gap).Hidden();
}
