namespace KyrraSDK.UI;

public sealed partial class KyrraUIMessage
{
    /// <summary>One layout of the message screen. It also runs the step in which a player sets an e-mail address.</summary>
    public sealed class MessageSetup
    {
        private const float UserRefreshDelay = 0.1f;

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

        // The message that the e-mail step returns to.
        private PresetMessage? lastPreset;
        private MessageString? lastMessageString;
        private Action? lastCallback;

        /// <summary>The message currently displayed, which may be that of the e-mail step.</summary>
        private MessageString? shown;

        public void Refresh(PresetMessage preset, MessageString messageString, Action? callback)
        {
            shown?.Discard();
            shown = messageString;
            if (preset.messageType != PresetMessageTypes.EMAIL_CHANGE)
            {
                lastPreset = preset;
                lastMessageString = messageString;
                lastCallback = callback;
            }
            button.SetListener(callback);
            changeEmailButton?.SetListener(ChangeEmail);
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
            if (preset is { showEmailButton: true, showButton: true } && string.IsNullOrEmpty(PlayerAPI.currentUser?.email))
                AskForEmail(preset, messageString);
            ShowIcon(preset, messageString);
        }

        private void AskForEmail(PresetMessage preset, MessageString message)
        {
            buttonText.Text = "SET EMAIL";
            button.SetListener(ChangeEmail);
            button.After(
                UserRefreshDelay,
                () =>
                    UserDataManager.RefreshWhenAllowed<User>(
                        (_, user) =>
                        {
                            if (shown != message || string.IsNullOrEmpty(user?.email))
                                return;
                            buttonText.Text = preset.buttonText;
                            button.SetListener(lastCallback);
                        }
                    )
            );
        }

        private void ChangeEmail()
        {
            if (instance?.FindPreset(PresetMessageTypes.EMAIL_CHANGE) is { } preset)
                Refresh(preset, new EmailChangeString(), LinkEmail);
        }

        private void LinkEmail()
        {
            ShowLoading();
            UserDataManager.Post(
                new LinkEmail_Post(inputField?.Text ?? ""),
                (success, _) =>
                {
                    if (!success)
                    {
                        ShowFailure();
                        return;
                    }

                    // The automatic refresh after a POST is dropped while the user record is rate-limited.
                    UserDataManager.RefreshWhenAllowed<User>();
                    ShowMessage(lastPreset!.messageType, lastMessageString!, lastCallback);
                }
            );
        }

        private void ShowIcon(PresetMessage preset, MessageString message)
        {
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
                    if (shown != message || !rawIcon.IsAlive())
                        return;
                    if (image.IsGif)
                        rawIcon.DisplayImageData(image, 1, true);
                    else
                        rawIcon.Texture = image.texture ?? rawIcon.Texture;
                }
            );
        }
    }
}
