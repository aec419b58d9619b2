/// <summary>Asks the player to confirm a prestige.</summary>
public sealed class UIPrestige : UIOfferScreen
{
    public Label description = null!;
    public Button confirmButton = null!;

    public static UIPrestige? instance => SceneSingleton<UIPrestige>.Current;

    protected override Button AcceptButton => confirmButton;

    /// <summary>
    /// False without a manager, at maxPrestige, or when the list has no name for the next level. At
    /// prestigeAmount 0 with a maxPrestige of 2, the name at index 1 is offered.
    /// </summary>
    protected override bool CanAccept => NextRaft != null;

    /// <summary>The name of the next raft; null on the last one.</summary>
    private static string? NextRaft =>
        PrestigeManager.instance is { } manager && PrestigeManager.prestigeAmount < manager.maxPrestige
            ? manager.prestigeDisplayNames.ElementAtOrDefault(PrestigeManager.prestigeAmount + 1)
            : null;

    public override void Show()
    {
        base.Show();
        // Uses the same property as CanAccept, so the text promises a new raft exactly when one
        // can be accepted.
        description.Text = NextRaft is { } raft
            ? $"Start fresh with a x2 income multiplier and a {raft} raft!"
            : "This is the finest raft of all seas. There is no better one to start fresh with.";
        BeginOffer();
    }

    public void OnClickPrestige()
    {
        // A refused answer returns before both the prestige and the closing.
        if (!TryAnswer())
            return;
        PrestigeManager.addPrestige();
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIPrestige>.Current = this;
    }
}
