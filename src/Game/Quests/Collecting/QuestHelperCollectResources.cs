/// <summary>Advances its quest for each unit of a resource that the player picks up or hands to the quest's character.</summary>
public sealed class QuestHelperCollectResources : Component
{
    public CollectionType collectionType;
    public ResourceManager.Type resource;

    private Quest quest = null!;
    private QuestCharacter? character;

    /// <summary>Units that were handed over but whose animation has not finished.</summary>
    private int unitsInFlight;

    public enum CollectionType
    {
        GIVE_TO_QUEST_CHARACTER = 0,
        HAVE_IN_INVENTORY = 1,
    }

    protected override void OnCreated()
    {
        quest = Get<Quest>()!;
        character = Get<QuestCharacter>();
    }

    protected override void OnStarted()
    {
        if (collectionType == CollectionType.GIVE_TO_QUEST_CHARACTER)
        {
            character?.onAssignedPlayerInteract.Add(HandIn);
            // Wait a tick, since the character loads its inventory in its own <c>OnStarted</c>.
            this.After(0, CountInterruptedHandIn);
        }
        else if (collectionType == CollectionType.HAVE_IN_INVENTORY)
        {
            Player.instance?.inventory?.onItemAdded.Add(Count);
        }
    }

    protected override void OnDestroyed() => Player.instance?.inventory?.onItemAdded.Remove(Count);

    private void Count(Inventory.Item item)
    {
        if (item.resource == resource)
            quest.Progress(item.amount);
    }

    /// <summary>
    /// Counts goods that were handed over just before the app was killed: they are in the character's inventory but not in the progress.
    /// </summary>
    private void CountInterruptedHandIn()
    {
        var uncounted = (character?.inventory?.GetResource(resource) ?? 0) - quest.progress - unitsInFlight;
        if (uncounted > 0)
            quest.Progress(uncounted);
    }

    private void HandIn()
    {
        if (!quest.active || Player.instance?.inventory is not { } carried)
            return;
        var give = Math.Min(carried.GetResource(resource), quest.progressTargetValue - quest.progress - unitsInFlight);
        if (give <= 0)
            return;
        unitsInFlight += give;
        character!.inventory!.AddResource(resource, give);
        carried.ConsumeResource(
            resource,
            give,
            character.Transform.Position,
            playHaptics: true,
            () =>
            {
                unitsInFlight -= give;
                quest.Progress(give);
            }
        );
    }
}
