namespace KyrraSDK.UI;

/// <summary>The one modal screen for all confirmations, notices and loading states of the rewards client.</summary>
public sealed partial class KyrraUIMessage : BaseUIScreen
{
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
        screen.loadingWheel.SetActive(false);
        if (screen.FindPreset(preset) is not { } entry)
            return;
        if (screen.messageSetups.Find(setup => setup.type == entry.type) is not { } layout)
        {
            EngineLog.Error($"Message layout: {entry.type} not found!");
            return;
        }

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
        if (!PlayerAPI.hasKyrraID)
            ShowSignIn();
        return PlayerAPI.hasKyrraID;
    }

    public override void Show(bool instant)
    {
        isWaitingToOpen = !canOpen();
        if (!isWaitingToOpen)
            base.Show(instant);
    }

    public override void Hide(bool instant)
    {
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
        Links.Failed -= ShowAddress;
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        if (isWaitingToOpen)
            Show(false);
    }

    private static void ShowFailure(MessageString message) =>
        ShowMessage(PresetMessageTypes.REQUEST_FAILED, message, static () => instance?.Hide(true));

    private static KyrraUIMessage? FindScreen()
    {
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
}
