/// <summary>The keeper of the boost shop, who thinks aloud.</summary>
public sealed class BoostShopCharacter : BaseCharacter
{
    public List<string> randomThoughts = [];

    // TODO
}
