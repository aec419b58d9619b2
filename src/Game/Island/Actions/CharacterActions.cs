/// <summary>Begins, queues and ends the actions of the triggers that a character enters, one at a time.</summary>
public sealed partial class CharacterActions : Component
{
    public List<Action> supportedActions = [];
    public BaseCharacter? owner;
    public ActionTrigger? currentAction;
    public readonly List<ActionTrigger> queuedActions = [];

    public enum Action
    {
        NONE = 0,
        HARVEST = 1,
        ATTACK = 2,
        REPAIR = 3,
        DEPOSIT_RESOURCE = 4,
        COLLECT_RESOURCE = 5,
        TREE_SHAKE = 6,
    }

    public Action currentActionType => currentAction.OrNull()?.action ?? Action.NONE;

    public bool CanDoActivity(Action kind) => false; // TODO

    public void BeginOrQueueActivity(ActionTrigger trigger) { } // TODO

    public void BeginActivity(ActionTrigger trigger, CharacterAnimation.Type type) { } // TODO

    public void EndActivity(ActionTrigger trigger) { } // TODO

    public void SwitchToNextQueuedAction() { } // TODO

    public void CancelAllActivities() { } // TODO
}
