/*
 * Shows one message at a time on a shared screen, using a preset that names the layout. Static
 * methods such as ShowMessage and ShowLoading find the screen through instance, so callers need no
 * reference to it, and the layout's Refresh fills in the content before Show opens the screen. If
 * the screen cannot open yet, isWaitingToOpen makes OnFrame try again until it opens or Hide
 * cancels the wait. Messages that need an e-mail address go through EmailStep, which borrows the
 * same layout and then shows the message again.
 */
namespace KyrraSDK.UI;

/// <summary>The one modal screen for all confirmations, notices and loading states of the rewards client.</summary>
public sealed class KyrraUIMessage : BaseUIScreen
{
    /// <summary>
    /// Searched from the start by messageType, so the first of two entries for the same type wins.
    /// </summary>
    public List<PresetMessage> presetMessages = [];
    public List<MessageSetup> messageSetups = [];
    public SceneObject loadingWheel = null!;

    private bool isWaitingToOpen;

    public static KyrraUIMessage? instance => SceneSingleton<KyrraUIMessage>.Current;

    /// <param name="callback">Runs when the main button is pressed, which does not close the screen.</param>
    public static void ShowMessage(PresetMessageTypes preset, MessageString message, Action? callback = null)
    {
        if (FindScreen() is not { } screen)
            return;
        // Comes before the lookups, so the loading wheel goes away even if the preset or its
        // layout is missing.
        screen.loadingWheel.SetActive(false);
        if (screen.FindPreset(preset) is not { } entry)
            return;
        if (screen.messageSetups.Find(setup => setup.type == entry.type) is not { } layout)
        {
            EngineLog.Error($"Message layout: {entry.type} not found!");
            return;
        }

        // The previous message may have used another layout, so all are hidden before Refresh
        // activates the chosen one.
        screen.messageSetups.ForEach(static setup => setup.parent.SetActive(false));
        layout.Refresh(entry, message, callback);
        screen.Show(false);
    }

    public static void ShowLoading()
    {
        if (FindScreen() is not { } screen)
            return;
        foreach (var setup in screen.messageSetups)
        {
            setup.parent.SetActive(false);
            // With its dismiss buttons off, the layout offers no way out of the loading state, so
            // the caller has to follow up with ShowMessage or Hide.
            setup.dismissButton?.Object.SetActive(false);
        }

        screen.loadingWheel.SetActive(true);
        screen.Show(false);
    }

    /// <summary>A success message whose button closes the screen.</summary>
    public static void ShowSuccess(MessageString message, bool hideInstantly = true) =>
        ShowMessage(PresetMessageTypes.SUCCESS, message, () => instance?.Hide(hideInstantly));

    /// <summary>Shows a message that a request failed and should be retried shortly.</summary>
    public static void ShowFailure() => ShowFailure(new RequestFailedString());

    /// <summary>Like <see cref="ShowFailure()"/>, but after a lost response it asks the player to check the balance before a retry.</summary>
    public static void ShowFailure(WebResponse result) =>
        ShowFailure(result.WasUnanswered ? new RequestUnansweredString() : new RequestFailedString());

    /// <summary>Shows an address that no program opened. The button copies it.</summary>
    public static void ShowAddress(Uri address) =>
        ShowMessage(
            PresetMessageTypes.LINK_NOT_OPENED,
            new LinkNotOpenedString(address),
            () =>
            {
                Clipboard.Text = address.AbsoluteUri;
                instance?.Hide(true);
            }
        );

    public static void ShowSignIn() => ShowMessage(PresetMessageTypes.PLAY_GAMES_LOGIN, new PlayGamesLoginString(), PlayerAPI.ShowUserAuth);

    /// <summary>Returns whether the player has an account, and shows the sign-in prompt to a guest.</summary>
    public static bool RequireAccount()
    {
        // ShowSignIn only displays a prompt and does not wait for the sign-in, so a guest's action
        // ends with false and has to be started again afterwards.
        if (!PlayerAPI.hasKyrraID)
            ShowSignIn();
        return PlayerAPI.hasKyrraID;
    }

    public override void Show(bool instant)
    {
        // Repeated attempts from OnFrame also pass here, so the flag clears itself once the screen
        // can open.
        isWaitingToOpen = !canOpen();
        if (!isWaitingToOpen)
            base.Show(instant);
    }

    public override void Hide(bool instant)
    {
        // Without this, a message hidden while it waits would still open in a later frame.
        isWaitingToOpen = false;
        base.Hide(instant);
    }

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUIMessage>.Current = this;
        base.OnCreated();
        Links.Failed += ShowAddress;
    }

    protected override void OnDestroyed()
    {
        // The handler is static, so without this a recreated screen would subscribe it a second
        // time and each failed link would show its message twice.
        Links.Failed -= ShowAddress;
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        // The retry passes false for instant, whatever the first call asked for.
        if (isWaitingToOpen)
            Show(false);
    }

    private static void ShowFailure(MessageString message) =>
        ShowMessage(PresetMessageTypes.REQUEST_FAILED, message, static () => instance?.Hide(true));

    private static KyrraUIMessage? FindScreen()
    {
        // With no screen, the error is logged and the callers drop their message; nothing is
        // queued.
        if (instance == null)
            EngineLog.Error("Tried to show message but there does not seem to be a message object in the scene...");
        return instance;
    }

    private PresetMessage? FindPreset(PresetMessageTypes preset)
    {
        var found = presetMessages.Find(entry => entry.messageType == preset);
        if (found == null)
            EngineLog.Error($"Preset message: {preset} not found!");
        return found;
    }

    /// <summary>The look of one kind of message.</summary>
    public sealed class PresetMessage
    {
        /// <summary>
        /// The key that ShowMessage looks up; type then selects the MessageSetup that displays the
        /// entry.
        /// </summary>
        public PresetMessageTypes messageType;
        public MessageType type;
        public Sprite? image;
        public string title = "";
        public bool showInputField;
        public bool showEmailButton;
        public bool showButton = true;
        public string buttonText = "";
        public bool showDismissButton = true;
    }

    /// <summary>One layout of the message screen.</summary>
    public sealed class MessageSetup
    {
        public MessageType type;
        public SceneObject parent = null!;
        public Image? icon;
        public RawImage? rawIcon;
        public Label title = null!;
        public Label description = null!;
        public Button? changeEmailButton;
        public TextField? inputField;
        public Button button = null!;
        public Label buttonText = null!;
        public Label disclaimer = null!;
        public Button? dismissButton;

        /// <summary>
        /// Set only by Refresh and not cleared on hiding, so IsShowing stays true for a hidden
        /// message until another takes the layout.
        /// </summary>
        private MessageString? shown;

        public void Refresh(PresetMessage preset, MessageString messageString, Action? callback)
        {
            // EmailStep.Open replaces the message it will return to, so that message is discarded
            // here and later filled in again.
            shown?.Discard();
            shown = messageString;
            button.SetListener(callback);
            dismissButton?.SetListener(static () => instance?.Hide(true));

            parent.SetActive(true);
            title.Text = preset.title;
            messageString.SetDescriptionString(description);
            inputField?.Object.SetActive(preset.showInputField);
            button.Object.SetActive(preset.showButton);
            buttonText.Text = preset.buttonText;
            messageString.SetDisclaimerString(disclaimer);
            disclaimer.Object.SetActive(disclaimer.Text != "");
            dismissButton?.Object.SetActive(preset.showDismissButton);
            changeEmailButton?.Object.SetActive(preset.showEmailButton);
            // The change button opens the step by choice, while a missing address also makes the
            // step take over the main button, provided the preset shows one.
            if (preset.showEmailButton)
            {
                var emailStep = new EmailStep(this, preset, messageString, callback);
                changeEmailButton?.SetListener(emailStep.Open);
                if (preset.showButton && string.IsNullOrEmpty(PlayerAPI.currentUser?.email))
                    emailStep.Require();
            }

            ShowIcon(preset, messageString);
        }

        internal bool IsShowing(MessageString message) => shown == message;

        private void ShowIcon(PresetMessage preset, MessageString message)
        {
            // Only the two offer types use rawIcon and a download; the other types show the
            // preset's sprite.
            if (preset.messageType is not (PresetMessageTypes.OFFERWALL_INFO or PresetMessageTypes.OFFERWALL_INFO_DISMISS))
            {
                icon?.Sprite = preset.image;
                return;
            }

            if (message is not OfferInfoString offer || rawIcon == null)
                return;
            Scenes.DestroyNow(rawIcon.Get<RawImageGIFHelper>());
            rawIcon.Texture = offer.defaultIcon;
            _ = ImageDownloader.DownloadIconImage(
                offer.iconUrl,
                image =>
                {
                    // The player may have moved on while the icon was loading, and a late image
                    // must not land on another message.
                    if (!IsShowing(message) || !rawIcon.IsAlive())
                        return;
                    if (image.IsGif)
                        rawIcon.DisplayImageData(image, 1, true);
                    else
                        rawIcon.Texture = image.texture ?? rawIcon.Texture;
                }
            );
        }
    }

    /// <summary>Lets the player set an e-mail address, in the layout of a message, and then shows that message again.</summary>
    private sealed class EmailStep(MessageSetup layout, PresetMessage lastPreset, MessageString lastMessageString, Action? lastCallback)
    {
        private const double RefreshMilliseconds = 100;
        private const double RetryMilliseconds = 1000;

        /// <summary>Makes the message's main button open this step, until the refreshed user record has an address.</summary>
        public void Require()
        {
            layout.buttonText.Text = "SET EMAIL";
            // Holds back the message's own action until an address is known; OnRefreshed then
            // restores the callback.
            layout.button.SetListener(Open);
            layout.button.After(RefreshMilliseconds, RefreshUser);
        }

        public void Open()
        {
            // Fills the current layout, not the one that the preset's type names, and LinkEmail
            // later reads the input field of that same layout.
            if (instance?.FindPreset(PresetMessageTypes.EMAIL_CHANGE) is { } preset)
                layout.Refresh(preset, new EmailChangeString(), LinkEmail);
        }

        private void RefreshUser() => UserDataManager.RefreshWhenAllowed<User>(OnRefreshed);

        private void OnRefreshed(bool success, User? user)
        {
            // Ends the retries once another message has taken the layout.
            if (!layout.IsShowing(lastMessageString))
                return;
            // Only a failed request is repeated. A successful one without an address leaves the
            // button on "SET EMAIL".
            if (!success)
                layout.button.After(RetryMilliseconds, RefreshUser);
            if (string.IsNullOrEmpty(user?.email))
                return;
            layout.buttonText.Text = lastPreset.buttonText;
            layout.button.SetListener(lastCallback);
        }

        private void LinkEmail()
        {
            ShowLoading();
            UserDataManager.Post(
                new LinkEmail_Post(layout.inputField?.Text ?? ""),
                (success, _) =>
                {
                    if (!success)
                    {
                        ShowFailure();
                        return;
                    }

                    // The automatic refresh after a POST is dropped while the user record is rate-limited.
                    UserDataManager.RefreshWhenAllowed<User>();
                    // If the stored user record still has no address, Refresh calls Require again,
                    // and the button returns to normal once its refresh brings the address.
                    ShowMessage(lastPreset.messageType, lastMessageString, lastCallback);
                }
            );
        }
    }
}
