/*
 * Signs a player in by e-mail in two steps: requesting a passcode for an address, then exchanging
 * the code for tokens. OnClickGetPasscode moves to the code step only after a successful request,
 * and ShowPassCodeScreen keeps the address in lastEmail, which OnClickVerifyCode sends along with
 * the code. Both handlers lock their input and button before the request; ShowFailure unlocks them
 * so that the player can retry.
 */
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
        // The verification request reads this copy, so later edits to the e-mail field can't pair
        // the code with a different address.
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
        // Null means that no sign-up was tried, so the login route goes straight to auth/login; a
        // failed sign-up falls through to the same request.
        var result = currentRoute == CurrentRoute.SIGNUP ? await RequestHandler.DoPost("auth/register", body, 1) : null;
        if (result is not { success: true })
            result = await RequestHandler.DoPost("auth/login", body, 1);
        // The screen may have been destroyed during the requests, so its controls must not be
        // touched then.
        if (!this.IsAlive())
            return;
        if (result.success)
            ShowPassCodeScreen(email);
        else
            ShowFailure(result, emailInput, getPasscodeButton);
    }

    public async void OnClickVerifyCode()
    {
        var code = codeInput.Text;
        if (!Check(code.Length == PasscodeLength, "please enter a vaid code"))
            return;
        SetInteractable(false, codeInput, verifyPassCodeButton);
        var result = await RequestHandler.DoPost("auth/verifyOTP", JsonBody.Of(("kyrraId", lastEmail), JsonBody.GameId, ("code", code)), 1);
        if (!PlayerAPI.StoreTokens(result, LoginRoute.Passcode))
        {
            if (this.IsAlive())
                ShowFailure(result, codeInput, verifyPassCodeButton);
            return;
        }

        // From here the tokens are stored, so the login continues even when the screen is gone;
        // only hiding it depends on IsAlive.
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

    private void ShowFailure(WebResponse result, TextField input, Button button)
    {
        SetInteractable(true, input, button);
        ShowError(Redactor.Clean($"Error: {result.response}"), isFailedRequest: true);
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
