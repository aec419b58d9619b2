/// <summary>Offers a quest, and leaves when it is done.</summary>
public sealed partial class QuestCharacter : BaseCharacter
{
    /// <summary>Seconds of real time for which each line is shown.</summary>
    private const float LineTime = 5;

    public Quest quest = null!;

    /// <summary>Where the player talks to the character.</summary>
    public SceneObject interactionPoint = null!;

    public SceneObject? jumpTaget;
    public SceneObject? walkTarget;
    public List<string> dialogOnAssign = [];
    public List<string> dialogWhenAssigned = [];
    public List<string> dialogAfterReward = [];
    public List<string> playerDialogAfterAssign = [];
    public List<string> playerDialogWhenCompleted = [];
    public List<string> playerDialogAfterReward = [];
    public List<string> randomThoughtsBeforeAssigned = [];
    public List<string> randomThoughtsWhileAssigned = [];
    public List<string> randomThoughtsAfterCompleted = [];

    /// <summary>Raised when the player talks to the character while the quest is active.</summary>
    public readonly EventList onAssignedPlayerInteract = new();

    private bool isAssigningQuest;

    /// <summary>Called when the player talks to the character.</summary>
    public void OnInteract()
    {
        if (!quest.completed && quest.active)
        {
            Say(dialogWhenAssigned, null);
            onAssignedPlayerInteract.Invoke();
        }
        else if (!quest.completed)
        {
            Offer();
        }
        else if (!quest.autoComplete)
        {
            quest.TryToComplete();
        }
    }

    protected override void OnCreated()
    {
        id = quest.id;
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        inventory = new Inventory("character." + quest.id);
        base.OnStarted();
        interactionPoint.SetActive(!quest.completedAndCollected);
        quest.onComplete.Add(AwaitReward);
        quest.onProgressComplete.Add(() => ShowPlayerThoughts(playerDialogWhenCompleted));
        quest.onCollectedReward.Add(SayGoodbye);
        StartRoutine(ShowIdleThoughts());
    }

    private static void ShowPlayerThoughts(List<string> lines) =>
        Player.instance?.thoughts.OrNull()?.ShowSeries(lines, null, force: true, LineTime, CharacterDialog.DialogType.THOUGHT);

    private void Offer()
    {
        if (isAssigningQuest)
            return;
        isAssigningQuest = true;
        Player.instance?.SetFrozen(true, Transform.Position);
        Say(dialogOnAssign, Assign);
    }

    private void Assign()
    {
        isAssigningQuest = false;
        Player.instance?.SetFrozen(false);
        // A prestige may have replaced the raft during the dialogue.
        if (!Object.IsActive)
            return;
        quest.Assign();
        ShowPlayerThoughts(playerDialogAfterAssign);
    }

    private void AwaitReward()
    {
        Player.instance?.SetFrozen(true, Transform.Position);
        interactionPoint.SetActive(false);
    }

    private void Say(List<string> lines, Action? callback)
    {
        if (thoughts.OrNull() is { } bubble)
            bubble.ShowSeries(lines, callback, force: false, LineTime, CharacterDialog.DialogType.SPEECH);
        else
            callback?.Invoke();
    }
}
