/*
 * Builds the rewards message window and hands its parts to a KyrraUIMessage component. Regular,
 * Success and Info each call Layout for the common panel and then fill in what is special to them,
 * such as the icon or the email field. Build stacks the three panels and the loading panel in one
 * window, all of them hidden at first. The texts start empty, because the component receives
 * references to them together with the presets, whose type names the layout that a message uses.
 */
using Driftrow.Content.Interface;
using Driftrow.Widgets;
using KyrraSDK.UI;
using static Driftrow.Content.Rewards.RewardsWidget;
using static Driftrow.Engine.Ui.UiBuilder;
using static KyrraSDK.UI.PresetMessageTypes;

namespace Driftrow.Content.Rewards;

/// <summary>The message screen: its presets, its three layouts and the loading wheel.</summary>
internal static class MessageScreen
{
    private const float Width = 940;

    public static KyrraUIMessage Build(Transform root)
    {
        KyrraUIMessage.MessageSetup[] setups = [Regular(), Success(), Info()];
        // The message component does not exist yet at this point, so the close button looks up the
        // instance when it is pressed.
        var loading = DarkPanel(
                "One moment",
                Stack(LoadingWheel(190, Color.White)).High(300),
                NoValueNotice(),
                Widget.CloseButton(static () => KyrraUIMessage.instance!.Hide(true))
            )
            .Wide(Width)
            .Hidden();
        // A setup stores its panel as a scene object, so the UI element is fetched back from it
        // here. The panels share one stack and therefore occupy the same place.
        var window = Stack([.. setups.Select(static setup => setup.parent.Get<UiElement>()), loading]).Filling();
        var screen = RewardsFrame.Of<KyrraUIMessage>(root, "Rewards Message", window, RewardsFrame.MessageOrder);
        screen.presetMessages = Presets();
        screen.messageSetups = [.. setups];
        screen.loadingWheel = loading.Object;
        return screen;
    }

    private static List<KyrraUIMessage.PresetMessage> Presets() =>
        [
            Preset(INSUFFICIENT_FUNDS_DEPOSIT, "Make a deposit", "purse", "Deposit"),
            Preset(CONFIRM_INSTANT_PRIZE, "Buy this prize?", "gift", "Confirm").With(static p => p.showEmailButton = true),
            Preset(EMAIL_CHANGE, "Your email", "letter", "Save").With(static p => p.showInputField = true),
            Preset(CONFIRM_DRAW, "Enter the raffle?", "star", "Confirm").With(static p => p.showEmailButton = true),
            Preset(SUCCESS, "Success!", "party", "Great!", MessageType.SUCCESS),
            Preset(OFFERWALL_INFO, "How it works", null, "Let's go!", MessageType.INFO),
            Preset(GENERIC_CONFIRM, "Are you sure?", "gem", "Confirm"),
            Preset(PLAY_GAMES_LOGIN, "Join in!", "gift", "Sign in"),
            Preset(PLAY_GAMES_LOGIN_SUCCESS, "Welcome aboard!", "party", "Great!", MessageType.SUCCESS),
            Preset(REQUEST_FAILED, "Oh no!", "alert", "OK"),
            Preset(LINK_NOT_OPENED, "No browser opened", "alert", "Copy"),
        ];

    /// <summary>
    /// Fills in the fields that the presets share; the few that need an email button or an input
    /// field set that flag afterwards. A null icon leaves the image null, as for the INFO preset,
    /// whose layout takes a remote picture instead.
    /// </summary>
    private static KyrraUIMessage.PresetMessage Preset(
        PresetMessageTypes preset,
        string title,
        string? icon,
        string button,
        MessageType layout = MessageType.REGULAR
    ) =>
        new()
        {
            messageType = preset,
            type = layout,
            title = title,
            image = icon == null ? null : Icons.Of(icon),
            buttonText = button,
        };

    private static KyrraUIMessage.MessageSetup Regular()
    {
        var icon = Picture(null, 190);
        var field = Make<TextField>("Email")
            .With(static f =>
            {
                f.Placeholder = "you@example.com";
                f.MaxLength = 254;
                f.TextLook = Style.Heading;
                f.MinHeight = 108;
            });
        var changeEmail = SmallButton("Change email", Style.Blue, icon: "letter");
        // The field and the small button are passed as extras, which puts them between the
        // disclaimer and the main button.
        var setup = Layout(MessageType.REGULAR, Halo(icon), TextAlign.Center, field, changeEmail);
        // Submitting the field acts as a press of the main button, so both run the same handlers.
        // This has to follow Layout, which creates that button.
        field.Submitted.AddPersistent(_ => setup.button.Click());
        setup.icon = icon;
        setup.inputField = field;
        setup.changeEmailButton = changeEmail;
        return setup;
    }

    private static KyrraUIMessage.MessageSetup Success()
    {
        var icon = Picture(null, 250).WithAnimator(RewardsAnimations.Bob);
        return Layout(MessageType.SUCCESS, Sunburst.BuildPanel(1000).High(360).WithChildren(icon), TextAlign.Center)
            .With(setup => setup.icon = icon);
    }

    private static KyrraUIMessage.MessageSetup Info()
    {
        // This layout fills rawIcon and leaves icon unset, the reverse of the other two layouts.
        var icon = RemoteImage(190);
        return Layout(MessageType.INFO, Halo(icon), TextAlign.Left).With(setup => setup.rawIcon = icon);
    }

    /// <summary>
    /// The inner stack keeps the halo a 270 by 270 square, while the outer one reserves a row 280
    /// high in the panel.
    /// </summary>
    private static UiElement Halo(UiElement icon) => Stack(Stack(icon).Sized(270, 270).WithLook(RewardsStyle.Halo)).High(280);

    /// <param name="extras">Elements placed between the texts and the main button.</param>
    private static KyrraUIMessage.MessageSetup Layout(
        MessageType type,
        UiElement picture,
        TextAlign align,
        params ReadOnlySpan<UiElement?> extras
    )
    {
        var look = type == MessageType.INFO ? RewardsStyle.TextOnDark with { LineHeight = 1 } : RewardsStyle.TextOnDark;
        // The cap of 720 with clipping keeps a long description from stretching the panel without
        // limit; text beyond it is cut off.
        var description = Text("", look, align).Padded((24, 8)).Clipping().With(static label => label.MaxHeight = 720);
        var disclaimer = Text("", RewardsStyle.SmallTextOnDark with { Size = 36 }, TextAlign.Center).Padded((24, 0));
        var button = Widget.TextButton("", Style.Green, null).Named("Main Button");
        var close = Widget.CloseButton(null);
        var panel = DarkPanel("", [picture, description, disclaimer, .. extras, button, NoValueNotice(), close])
            .Named($"{type}")
            .Wide(Width)
            .Hidden();
        // The setup collects references into the finished panel, so it comes last. The panel is
        // already hidden here, which is why the search for the button's label includes inactive
        // objects.
        return new KyrraUIMessage.MessageSetup
        {
            type = type,
            parent = panel.Object,
            title = OfferFrame.TitleOf(panel),
            description = description,
            disclaimer = disclaimer,
            button = button,
            buttonText = button.GetInChildren<Label>(includeInactive: true)!,
            dismissButton = close,
        };
    }
}
