/// <summary>One mini-game of the raft.</summary>
public sealed class RaftMinigame
{
    public ID id;

    public enum ID
    {
        FISHING = 0,
        DIVING = 1,
        NET_THROW = 2,
        SHARK_ATTACK = 3,
        COOKING = 4,
        TREE_SHAKE = 5,
        FISHING_2 = 6,
        DIVING_2 = 7,
        NET_THROW_2 = 8,
        COOKING_2 = 9,
        TREE_SHAKE_2 = 10,
    }
}
