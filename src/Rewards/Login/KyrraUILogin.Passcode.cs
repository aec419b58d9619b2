namespace KyrraSDK.UI;

public sealed partial class KyrraUILogin
{
    public const int PasscodeLength = 5;

    private string lastEmail = "";

    public void ShowEmailScreen()
    {
        SetInteractable(true, emailInput, getPasscodeButton);
        ShowStep(emailSetup);
        UiInput.Focused = emailInput;
    }

    public void ShowPassCodeScreen(string email)
    {
        lastEmail = email;
        codeInput.Interactable = true;
        codeInput.Text = "";
        codeInstructions.Text = "An email with your one time passcode was sent to: " + email;
        ShowStep(codeSetup);
        if (codeSetup.IsActive) UiInput.Focused = codeInput;
    }

    /// <summary>Asks for a passcode. A sign-up that the platform refuses is tried as a login.</summary>
    public async void OnClickGetPasscode()
    {
        var email = emailInput.Text;
        var isValid = email.Contains('@') && email.Contains('.');
        ShowError(isValid ? "" : "please enter a vaid email address");
        if (!isValid) return;
        SetInteractable(false, emailInput, getPasscodeButton);
        var body = JsonBody.Of(("method", "kyrraId"), ("kyrraId", email), JsonBody.GameId);
        var answer = currentRoute == CurrentRoute.SIGNUP ? await RequestHandler.DoPost("auth/register", body, 1) : null;
        if (answer is not { success: true }) answer = await RequestHandler.DoPost("auth/login", body, 1);
        if (!this.IsAlive()) return;
        if (answer.success) ShowPassCodeScreen(email);
        else ShowFailure(answer, emailInput, getPasscodeButton);
    }

    public async void OnClickVerifyCode()
    {
        var code = codeInput.Text;
        ShowError(code.Length == PasscodeLength ? "" : "please enter a vaid code");
        if (code.Length != PasscodeLength) return;
        SetInteractable(false, codeInput, verifyPassCodeButton);
        var answer = await RequestHandler.DoPost("auth/verifyOTP", JsonBody.Of(("kyrraId", lastEmail), JsonBody.GameId, ("code", code)), 1);
        if (!PlayerAPI.StoreTokens(answer, LoginRoute.Passcode))
        {
            if (this.IsAlive()) ShowFailure(answer, codeInput, verifyPassCodeButton);
            return;
        }

        EngineLog.Info("Got tokens for the passcode");
        PlayerAPI.LoginUser();
        if (this.IsAlive()) Hide(true);
    }

    private void ShowFailure(WebResponse answer, TextField input, Button button)
    {
        SetInteractable(true, input, button);
        ShowError(Redactor.Clean($"Error: {answer.response}"));
    }
}
