/// <summary>Moves its quest on with each unit of a resource.</summary>
public sealed class QuestHelperCollectResources : Component
{
    public CollectionType collectionType;
    public ResourceManager.Type resource;

    public enum CollectionType
    {
        GIVE_TO_QUEST_CHARACTER = 0,
        HAVE_IN_INVENTORY = 1,
    }

    // TODO
}
