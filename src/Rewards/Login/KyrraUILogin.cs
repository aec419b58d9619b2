/*
 * Drives the login screen through four steps, of which ShowStep activates one at a time: the
 * choice between login and sign-up, the provider list, the e-mail entry and the code entry.
 * ChooseRoute stores the route, fetches the providers through GetConfig and subscribes to the
 * login event. From the provider list, the player either uses a provider's button or requests a
 * passcode, which is verified together with the address kept in lastEmail. The async methods check
 * IsAlive after awaiting, because the screen can be destroyed in the meantime.
 */
using KyrraSDK.Auth;

namespace KyrraSDK.UI;

/// <summary>The login screen: log in or sign up, with a provider in the browser or with a passcode sent by e-mail.</summary>
public sealed class KyrraUILogin : BaseUIScreen
{
    /// <summary>
    /// OnClickVerifyCode rejects a code of another length before it sends a request.
    /// </summary>
    public const int PasscodeLength = 5;

    /// <summary>The button that leads to the e-mail step.</summary>
    public UILoginButton kyrraLoginButton = null!;

    public Template templateLoginButton = null!;
    /// <summary>
    /// The provider buttons built by the last GetConfig call, kept so that the next call can
    /// destroy them before building new ones.
    /// </summary>
    public readonly List<UILoginButton> items = [];
    public Label title = null!;
    public SceneObject selectSetup = null!;
    public SceneObject loginSetup = null!;
    public SceneObject emailSetup = null!;
    public SceneObject codeSetup = null!;
    public TextField emailInput = null!;
    public TextField codeInput = null!;
    public Label codeInstructions = null!;
    public List<Label> errorMessages = [];

    /// <summary>Player-friendly hints shown next to the raw error of a failed request.</summary>
    public List<SceneObject> failureHints = [];

    public Button getPasscodeButton = null!;
    public Button verifyPassCodeButton = null!;
    public Button loginButton = null!;
    public Button signupButton = null!;
    public List<Button> backButtons = [];
    public Button termsAndCondButton = null!;
    public Button privacyPolicyButton = null!;
    public List<UiElement> layoutsToRefresh = [];
    public UIGridBuilder gridBuilder = null!;

    /// <summary>
    /// Starts as SIGNUP, the zero value, until ChooseRoute sets it; it decides whether
    /// OnClickGetPasscode tries auth/register before auth/login.
    /// </summary>
    private CurrentRoute currentRoute;
    private string lastEmail = "";

    public enum CurrentRoute
    {
        SIGNUP = 0,
        LOGIN = 1,
    }

    public static KyrraUILogin? instance => SceneSingleton<KyrraUILogin>.Current;

    public override void Show(bool instant)
    {
        // ChooseRoute and the passcode requests leave these buttons disabled, so a return to the
        // first step has to enable them again. The text fields are enabled by their own steps.
        SetInteractable(true, loginButton, signupButton, verifyPassCodeButton, getPasscodeButton);
        ShowStep(selectSetup);
        title.Text = "Benefits";
        panel.SetActive(true);
        base.Show(instant);
    }

    public override void ShowAnim()
    {
        panel.SetActive(true);
        RefreshLayouts();
        anim?.Play("Show");
    }

    public void OnClickLogin() => ChooseRoute(CurrentRoute.LOGIN, "Log in");

    public void OnClickSignup() => ChooseRoute(CurrentRoute.SIGNUP, "Sign Up");

    /// <summary>Fetches the providers and shows a button for each.</summary>
    public async void GetConfig(bool isSignup)
    {
        var config = await KyrraSettings.GetAuthConfig();
        if (!this.IsAlive())
            return;
        // ShowStep clears the error and the hints, so it has to run before the ShowError call
        // below, which may turn the hints on.
        ShowStep(loginSetup);
        var providers = AuthObjectList.Parse(config.data).list;
        // A successful response is an array, even if it is empty.
        ShowError("", isFailedRequest: providers.Count == 0 && config.node.Kind != JsonKind.Array);
        items.DestroyAll();
        // Zip pairs each built button with the provider at the same position, and Math.Min caps
        // the count: if MaxCards were 6, a list of 8 providers would show its first 6.
        foreach (
            var (buttonObject, provider) in gridBuilder
                .BuildGrid(templateLoginButton, Math.Min(providers.Count, ScreenExtensions.MaxCards))
                .Zip(providers)
        )
        {
            var item = buttonObject.Get<UILoginButton>()!;
            // This must be set before Setup, which copies it into the provider's configuration.
            item.isSignup = isSignup;
            item.Setup(provider);
            items.Add(item);
        }

        RefreshLayouts();
    }

    public void ShowEmailScreen()
    {
        SetInteractable(true, emailInput, getPasscodeButton);
        ShowStep(emailSetup);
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
        // Only the sign-up route tries to register; null sends the login route straight to
        // auth/login.
        var result = currentRoute == CurrentRoute.SIGNUP ? await RequestHandler.DoPost("auth/register", body, 1) : null;
        if (result is not { success: true })
            result = await RequestHandler.DoPost("auth/login", body, 1);
        if (!this.IsAlive())
            return;
        if (result.success)
            ShowPassCodeScreen(email);
        else
            ShowFailure(result, emailInput, getPasscodeButton);
    }

    public void ShowPassCodeScreen(string email)
    {
        // Verification uses this copy instead of the e-mail field, so the code stays paired with
        // the address it was requested for.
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

    public async void OnClickVerifyCode()
    {
        var code = codeInput.Text;
        if (!Check(code.Length == PasscodeLength, "please enter a vaid code"))
            return;
        SetInteractable(false, codeInput, verifyPassCodeButton);
        var result = await RequestHandler.DoPost("auth/verifyOTP", JsonBody.Of(("kyrraId", lastEmail), JsonBody.GameId, ("code", code)), 1);
        // The tokens are stored before the screen is checked, so a code accepted after the screen
        // was destroyed still logs the player in.
        if (!PlayerAPI.StoreTokens(result, LoginRoute.Passcode))
        {
            if (this.IsAlive())
                ShowFailure(result, codeInput, verifyPassCodeButton);
            return;
        }

        EngineLog.Info("Got tokens for the passcode");
        PlayerAPI.LoginUser();
        if (this.IsAlive())
            Hide(true);
    }

    /// <summary>
    /// Runs on PlayerAPI.onLoggedIn once ChooseRoute has subscribed it; until a route is chosen, a
    /// login does not close this screen from here.
    /// </summary>
    public void OnPlayerLoggedIn()
    {
        // An automatic login as a guest may succeed while the player signs in here.
        if (!PlayerAPI.hasKyrraID)
            return;
        Hide(true);
        KyrraUIMessage.ShowMessage(
            PresetMessageTypes.PLAY_GAMES_LOGIN_SUCCESS,
            new PlayGamesSuccessString(),
            static () => KyrraUIMessage.instance?.Hide(true)
        );
    }

    /// <summary>
    /// Returns to the first step from whichever step is visible, because Show resets the screen,
    /// rather than going back one step.
    /// </summary>
    public void OnClickBackButton() => Show(false);

    public void TestShow() => Show(false);

    public void RefreshLayouts() => layoutsToRefresh.ForEach(static layout => layout.Canvas?.EnsureLayout());

    public void OnClickTandC() => Links.Open(KyrraSettings.Required.termsUrl);

    public void OnClickPrivacyPolicy() => Links.Open(KyrraSettings.Required.privacyUrl);

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUILogin>.Current = this;
        base.OnCreated();
        kyrraLoginButton.button.Clicked.Add(ShowEmailScreen);
        // Submitting a field and clicking its button run the same handler, so validation and
        // locking apply to both.
        emailInput.Submitted.Add(_ => OnClickGetPasscode());
        getPasscodeButton.Clicked.Add(OnClickGetPasscode);
        codeInput.Submitted.Add(_ => OnClickVerifyCode());
        verifyPassCodeButton.Clicked.Add(OnClickVerifyCode);
        loginButton.Clicked.Add(OnClickLogin);
        signupButton.Clicked.Add(OnClickSignup);
        privacyPolicyButton.Clicked.Add(OnClickPrivacyPolicy);
        termsAndCondButton.Clicked.Add(OnClickTandC);
    }

    private void ChooseRoute(CurrentRoute route, string heading)
    {
        title.Text = heading;
        currentRoute = route;
        // GetConfig is async void, so this method goes on while the providers are being fetched;
        // disabling both buttons then keeps another click from starting a second fetch.
        GetConfig(route == CurrentRoute.SIGNUP);
        SetInteractable(false, loginButton, signupButton);
        // Removing the handler before adding it keeps it subscribed once, however often the player
        // goes back and chooses a route.
        PlayerAPI.onLoggedIn -= OnPlayerLoggedIn;
        PlayerAPI.onLoggedIn += OnPlayerLoggedIn;
    }

    /// <summary>
    /// Activates the given step and deactivates the other three. The error is cleared first, so a
    /// message from one step doesn't carry over to the next.
    /// </summary>
    private void ShowStep(SceneObject shown)
    {
        ShowError("");
        foreach (var step in (SceneObject[])[selectSetup, loginSetup, emailSetup, codeSetup])
            step.SetActive(step == shown);
    }

    /// <summary>
    /// Valid input clears an earlier error; invalid input shows the new one and returns the focus
    /// to the field. Callers stop on false, before they lock anything.
    /// </summary>
    private bool Check(bool isValid, string error)
    {
        ShowError(isValid ? "" : error);
        if (!isValid)
            FocusInput();
        return isValid;
    }

    /// <summary>
    /// Undoes the lock set before the request, so that the player can correct the input and retry;
    /// the response passes through Redactor.Clean before it is displayed.
    /// </summary>
    private void ShowFailure(WebResponse result, TextField input, Button button)
    {
        SetInteractable(true, input, button);
        ShowError(Redactor.Clean($"Error: {result.response}"), isFailedRequest: true);
        FocusInput();
    }

    /// <summary>
    /// An empty text clears the labels. The hints depend on isFailedRequest alone, so GetConfig can
    /// show them without a text, and a validation error hides them.
    /// </summary>
    private void ShowError(string text, bool isFailedRequest = false)
    {
        errorMessages.ForEach(label => label.SetPlainText(text));
        failureHints.ForEach(hint => hint.SetActive(isFailedRequest));
    }

    /// <summary>Focuses the visible input field, if the current step has one.</summary>
    private void FocusInput()
    {
        if (emailSetup.IsActive)
            UiInput.Focused = emailInput;
        else if (codeSetup.IsActive)
            UiInput.Focused = codeInput;
    }

    private static void SetInteractable(bool isInteractable, params ReadOnlySpan<UiElement> elements)
    {
        foreach (var element in elements)
            element.Interactable = isInteractable;
    }
}
