namespace KyrraSDK.UI;

/// <summary>The player's name, which is edited in place.</summary>
public sealed class KyrraUIPlayerUI : ServerDataListener<User>
{
    private const int RenameRateLimit = 20;
    private const float FailureSeconds = 3;

    public TextField playerName = null!;
    public Button editNameButton = null!;

    /// <summary>The player's name. The field may show something else, such as "failed!" or a name being typed.</summary>
    private string currentName = "";

    /// <summary>The name that the platform last sent or accepted. After a rename, the user record may still have the old one.</summary>
    private string confirmedName = "";

    private bool isEditing;

    public override void OnRefresh(User data)
    {
        currentName = confirmedName = data.name;
        ShowUnlessTyping(currentName);
    }

    /// <summary>Starts editing the name. If a new one has been typed, submits it instead, as the enter key does.</summary>
    public void StartNameEdit()
    {
        if (isEditing && playerName.Text != currentName)
        {
            OnEditedName(playerName.Text);
            return;
        }

        playerName.Interactable = true;
        UiInput.Focused = playerName;
        playerName.Caret = playerName.Text.Length;
        playerName.Submitted.RemoveAll();
        playerName.Submitted.Add(OnEditedName);
    }

    public async void OnEditedName(string name)
    {
        isEditing = false;
        // Editing again meanwhile begins with the new name.
        currentName = name;
        playerName.SetSilently("updating...");
        var result = await RequestHandler.DoPatch("users/me", JsonBody.Of(("name", name)), RenameRateLimit);
        if (result.success)
        {
            confirmedName = name;
            UserDataManager.RefreshWhenAllowed<User>();
        }

        currentName = confirmedName;
        if (!this.IsAlive())
            return;
        ShowUnlessTyping(result.success ? name : "failed!");
        if (!result.success)
            this.After(FailureSeconds, () => ShowUnlessTyping(currentName));
    }

    protected override void OnStarted()
    {
        editNameButton.Clicked.Add(StartNameEdit);
        if (PlayerAPI.isLoggedIn && Data != null)
            OnRefresh(Data);
    }

    protected override void OnFrame()
    {
        // The press that takes the focus may become a click on the edit button, which needs the typed name.
        if (playerName.IsFocused == isEditing || (isEditing && Pointer.IsHeld))
            return;
        isEditing = playerName.IsFocused;
        if (playerName.Text == currentName)
            return;
        // Editing begins with the name, or "failed!" would become part of the new one. Leaving without saving restores the name.
        playerName.SetSilently(currentName);
        playerName.Caret = currentName.Length;
    }

    private void ShowUnlessTyping(string text)
    {
        if (!isEditing)
            playerName.SetSilently(text);
    }
}
