/// <summary>The base of every building on a tile.</summary>
public class Building : Component
{
    public Type type;

    private BaseWorldSegment? tile;

    public enum Type
    {
        PRODUCTION = 0,
        SELL = 1,
        WAREHOUSE = 2,
        MORALE_BOOSTER = 3,
        COOKING_STATION = 4,
        TREE_SHAKE = 5,
    }

    /// <summary>The tile that holds the building.</summary>
    public BaseWorldSegment? segment => tile.IsAlive() ? tile : tile = GetInParents<BaseWorldSegment>();

    /// <summary>The amount that the building adds to the price of its tile.</summary>
    public virtual float unlockCost => 0;
}
