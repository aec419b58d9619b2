/*
 * Fills one layout of the message screen with a preset's look and a message's text. Refresh binds
 * the buttons, sets the texts, shows the parts that the preset asks for, and ends with ShowIcon.
 * The layout remembers its current message in shown, which lets delayed work, such as an icon
 * download or an EmailStep, check through IsShowing that it still applies.
 */
namespace KyrraSDK.UI;

public sealed partial class KyrraUIMessage
{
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

        private MessageString? shown;

        public void Refresh(PresetMessage preset, MessageString messageString, Action? callback)
        {
            // The previous message is discarded before the new one fills the labels. It may come
            // back later, since EmailStep shows its message again, so a message must stay usable
            // after Discard.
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
            // Read after the message has set the text, so an empty disclaimer hides its label.
            disclaimer.Object.SetActive(disclaimer.Text != "");
            dismissButton?.Object.SetActive(preset.showDismissButton);
            changeEmailButton?.Object.SetActive(preset.showEmailButton);
            if (preset.showEmailButton)
            {
                var emailStep = new EmailStep(this, preset, messageString, callback);
                changeEmailButton?.SetListener(emailStep.Open);
                // Runs after the normal listener and button text are set, because Require replaces
                // both.
                if (preset.showButton && string.IsNullOrEmpty(PlayerAPI.currentUser?.email))
                    emailStep.Require();
            }

            ShowIcon(preset, messageString);
        }

        internal bool IsShowing(MessageString message) => shown == message;

        private void ShowIcon(PresetMessage preset, MessageString message)
        {
            if (preset.messageType is not (PresetMessageTypes.OFFERWALL_INFO or PresetMessageTypes.OFFERWALL_INFO_DISMISS))
            {
                icon?.Sprite = preset.image;
                return;
            }

            if (message is not OfferInfoString offer || rawIcon == null)
                return;
            // Removes the helper that an earlier GIF may have left on the image before the default
            // icon goes in.
            Scenes.DestroyNow(rawIcon.Get<RawImageGIFHelper>());
            rawIcon.Texture = offer.defaultIcon;
            _ = ImageDownloader.DownloadIconImage(
                offer.iconUrl,
                image =>
                {
                    // Another message may have taken the layout during the download.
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
}
