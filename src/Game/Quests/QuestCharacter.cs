/// <summary>Offers a quest, and leaves when it is done.</summary>
public sealed class QuestCharacter : BaseCharacter
{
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

    /// <summary>The player talks to the character while the quest runs.</summary>
    public readonly EventList onAssignedPlayerInteract = new();

    public void OnInteract() { } // TODO
}
