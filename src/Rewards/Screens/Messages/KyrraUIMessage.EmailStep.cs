namespace KyrraSDK.UI;

public sealed partial class KyrraUIMessage
{
    /// <summary>Lets the player set an e-mail address, in the layout of a message, and then shows that message again.</summary>
    private sealed class EmailStep(MessageSetup layout, PresetMessage lastPreset, MessageString lastMessageString, Action? lastCallback)
    {
        private const double RefreshMilliseconds = 100;
        private const double RetryMilliseconds = 1000;

        /// <summary>Makes the message's main button open this step, until the refreshed user record has an address.</summary>
        public void Require()
        {
            layout.buttonText.Text = "SET EMAIL";
            layout.button.SetListener(Open);
            layout.button.After(RefreshMilliseconds, RefreshUser);
        }

        public void Open()
        {
            if (instance?.FindPreset(PresetMessageTypes.EMAIL_CHANGE) is { } preset)
                layout.Refresh(preset, new EmailChangeString(), LinkEmail);
        }

        private void RefreshUser() => UserDataManager.RefreshWhenAllowed<User>(OnRefreshed);

        private void OnRefreshed(bool success, User? user)
        {
            if (!layout.IsShowing(lastMessageString))
                return;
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
                    ShowMessage(lastPreset.messageType, lastMessageString, lastCallback);
                }
            );
        }
    }
}
