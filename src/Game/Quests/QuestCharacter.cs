/*
 * Drives a quest's dialogue from offer to departure. OnInteract chooses by the quest's state: it
 * offers an unassigned quest, repeats the reminder for a running one, or turns in a finished one.
 * Offer freezes the player until its lines end and Assign runs. Completion raises the quest's
 * onComplete, so AwaitReward freezes the player again until the reward is collected and SayGoodbye
 * has spoken. The walk and jump then follow through animation callbacks, while a separate routine
 * shows idle thoughts.
 */
using System.Collections;

/// <summary>Offers a quest, and leaves when it is done.</summary>
public sealed class QuestCharacter : BaseCharacter
{
    /// <summary>Seconds of real time for which each line is shown.</summary>
    private const float LineTime = 5;
    private const float WalkTime = 1;
    private const float JumpTime = 0.5f;
    private const float JumpHeight = 5;

    public Quest quest = null!;

    /// <summary>Where the player talks to the character.</summary>
    public SceneObject interactionPoint = null!;

    /// <summary>
    /// Where the character jumps after the walk; without it, the character stays active at the walk
    /// target.
    /// </summary>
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

    /// <summary>
    /// True from the offer until its lines end. The quest is not yet active then, so without this
    /// flag another interaction would start the offer again.
    /// </summary>
    private bool isAssigningQuest;

    private List<string> IdleThoughts =>
        (quest.active, quest.completed) switch
        {
            (false, true) => randomThoughtsAfterCompleted,
            (false, false) => randomThoughtsBeforeAssigned,
            (true, false) => randomThoughtsWhileAssigned,
            _ => [],
        };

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
            // Auto-completing quests are excluded because Progress completes them on reaching the
            // target.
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
        // A quest loaded as 10 of 10 and inactive is finished, so the point is hidden. At 10 of 10
        // and still active it stays, so that the player can turn the quest in.
        interactionPoint.SetActive(!quest.completedAndCollected);
        quest.onComplete.Add(AwaitReward);
        quest.onProgressComplete.Add(() => ShowPlayerThoughts(playerDialogWhenCompleted));
        quest.onCollectedReward.Add(SayGoodbye);
        StartRoutine(ShowIdleThoughts());
    }

    private IEnumerator ShowIdleThoughts()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Chance.Next(20, 40));
            if (IdleThoughts.RandomItem() is { } thought)
                thoughts?.Show(thought, force: false, LineTime, CharacterDialog.DialogType.THOUGHT);
        }
    }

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
        // Comes before the check below, so that the player is released even if the character is no
        // longer active.
        Player.instance?.SetFrozen(false);
        // A prestige may have replaced the raft during the dialogue.
        if (!Object.IsActive)
            return;
        quest.Assign();
        ShowPlayerThoughts(playerDialogAfterAssign);
    }

    /// <summary>
    /// Quest raises onComplete before it opens the reward screen, so the player is already held
    /// when the screen appears. The release comes in SayGoodbye.
    /// </summary>
    private void AwaitReward()
    {
        Player.instance?.SetFrozen(true, Transform.Position);
        interactionPoint.SetActive(false);
    }

    private void SayGoodbye() =>
        Say(
            dialogAfterReward,
            () =>
            {
                Player.instance?.SetFrozen(false);
                ShowPlayerThoughts(playerDialogAfterReward);
                if (walkTarget.OrNull() is { } target)
                    WalkAway(target.Transform);
            }
        );

    private void WalkAway(Transform target)
    {
        animation?.SetAnimationSpeed(CharacterAnimation.Type.MOVING, 1);
        animation?.SetAnimation(CharacterAnimation.Type.MOVING, isBase: true);
        // Runs alongside the movement for the same second, turning the character again as its
        // position changes.
        SimpleAnimation.AnimateLinear(WalkTime, _ => LookAt(target.Position));
        SimpleAnimation.AnimatePosition(WalkTime, Transform, target.Position, JumpAway);
    }

    private void JumpAway()
    {
        if (jumpTaget.OrNull() is not { } target)
            return;
        this.After(JumpTime, () => FXManager.MakeWaterSplash(Transform.Position));
        LookAt(target.Transform.Position);
        animation?.ForcePlayHitAnimation(CharacterAnimation.Type.BOUNCE, 1, overrideCurrentForce: true);
        SimpleAnimation.AnimatePositionHeightCurve(
            JumpTime,
            Transform,
            target.Transform.Position,
            JumpHeight,
            () => Object.SetActive(false)
        );
    }

    /// <summary>
    /// Without a speech bubble the callback runs at once, because it carries the next step, such as
    /// assigning the quest or unfreezing the player.
    /// </summary>
    private void Say(List<string> lines, Action? callback)
    {
        if (thoughts.OrNull() is { } bubble)
            bubble.ShowSeries(lines, callback, force: false, LineTime, CharacterDialog.DialogType.SPEECH);
        else
            callback?.Invoke();
    }

    private static void ShowPlayerThoughts(List<string> lines) =>
        Player.instance?.thoughts.OrNull()?.ShowSeries(lines, null, force: true, LineTime, CharacterDialog.DialogType.THOUGHT);
}
