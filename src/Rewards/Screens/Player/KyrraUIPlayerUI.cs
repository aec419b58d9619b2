namespace KyrraSDK.UI;

/// <summary>The player's name, which is edited in place.</summary>
public sealed class KyrraUIPlayerUI : ServerDataListener<User>
{
    private const int RenameRateLimit = 20;
    private const float FailureSeconds = 3;

    public TextField playerName = null!;
    public Button editNameButton = null!;

    public override void OnRefresh(User data) => ShowUnlessTyping(data.name);

    public void StartNameEdit()
    {
        playerName.Interactable = true;
        UiInput.Focused = playerName;
        playerName.Caret = playerName.Text.Length;
        playerName.Submitted.RemoveAll();
        playerName.Submitted.Add(OnEditedName);
    }

    public async void OnEditedName(string name)
    {
        playerName.SetSilently("updating...");
        var result = await RequestHandler.DoPatch("users/me", JsonBody.Of(("name", name)), RenameRateLimit);
        if (result.success)
            UserDataManager.RefreshWhenAllowed<User>();
        if (!this.IsAlive())
            return;
        ShowUnlessTyping(result.success ? name : "failed!");
        if (!result.success)
            this.After(FailureSeconds, () => ShowUnlessTyping(PlayerAPI.currentUser?.name ?? ""));
    }

    protected override void OnStarted()
    {
        editNameButton.Clicked.Add(StartNameEdit);
        if (PlayerAPI.isLoggedIn && Data != null)
            OnRefresh(Data);
    }

    private void ShowUnlessTyping(string text)
    {
        if (!playerName.IsFocused)
            playerName.SetSilently(text);
    }
}
