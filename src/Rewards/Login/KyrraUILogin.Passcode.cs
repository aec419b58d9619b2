namespace KyrraSDK.UI;

public sealed partial class KyrraUILogin
{
    public const int PasscodeLength = 5;

    private string lastEmail = "";

    public void ShowEmailScreen()
    {
        SetInteractable(true, emailInput, getPasscodeButton);
        ShowStep(emailSetup);
        FocusInput();
    }

    public void ShowPassCodeScreen(string email)
    {
        lastEmail = email;
        codeInput.Interactable = true;
        codeInput.Text = "";
        codeInstructions.Text = "An email with your one time passcode was sent to: " + email;
        ShowStep(codeSetup);
        FocusInput();
    }

    public void OnClickMailbox()
    {
        Links.Open(KyrraSettings.Required.mailboxUrl);
        FocusInput();
    }

    /// <summary>Requests a passcode. A sign-up that the platform rejects is retried as a login.</summary>
    public async void OnClickGetPasscode()
    {
        var email = emailInput.Text;
        if (!Check(email.Contains('@') && email.Contains('.'), "please enter a vaid email address"))
            return;
        SetInteractable(false, emailInput, getPasscodeButton);
        var body = JsonBody.Of(("method", "kyrraId"), ("kyrraId", email), JsonBody.GameId);
        var answer = currentRoute == CurrentRoute.SIGNUP ? await RequestHandler.DoPost("auth/register", body, 1) : null;
        if (answer is not { success: true })
            answer = await RequestHandler.DoPost("auth/login", body, 1);
        if (!this.IsAlive())
            return;
        if (answer.success)
            ShowPassCodeScreen(email);
        else
            ShowFailure(answer, emailInput, getPasscodeButton);
    }

    public async void OnClickVerifyCode()
    {
        var code = codeInput.Text;
        if (!Check(code.Length == PasscodeLength, "please enter a vaid code"))
            return;
        SetInteractable(false, codeInput, verifyPassCodeButton);
        var answer = await RequestHandler.DoPost("auth/verifyOTP", JsonBody.Of(("kyrraId", lastEmail), JsonBody.GameId, ("code", code)), 1);
        if (!PlayerAPI.StoreTokens(answer, LoginRoute.Passcode))
        {
            if (this.IsAlive())
                ShowFailure(answer, codeInput, verifyPassCodeButton);
            return;
        }

        EngineLog.Info("Got tokens for the passcode");
        PlayerAPI.LoginUser();
        if (this.IsAlive())
            Hide(true);
    }

    private bool Check(bool isValid, string error)
    {
        ShowError(isValid ? "" : error);
        if (!isValid)
            FocusInput();
        return isValid;
    }

    private void ShowFailure(WebResponse answer, TextField input, Button button)
    {
        SetInteractable(true, input, button);
        ShowError(Redactor.Clean($"Error: {answer.response}"), isFailedRequest: true);
        FocusInput();
    }

    /// <summary>Focuses the visible input field, if the current step has one.</summary>
    private void FocusInput()
    {
        if (emailSetup.IsActive)
            UiInput.Focused = emailInput;
        else if (codeSetup.IsActive)
            UiInput.Focused = codeInput;
    }
}
