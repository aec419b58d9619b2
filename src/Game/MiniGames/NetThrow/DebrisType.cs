/// <summary>A kind of floating debris.</summary>
public sealed class DebrisType
{
    /// <summary>
    /// DebrisSpawner picks templates by this value, so a spawn zone's class needs a matching
    /// template.
    /// </summary>
    public ObjectClass objectClass;
    public double minValue = 500;
    public double maxValue = 500;

    public enum ObjectClass
    {
        WOOD = 0,
        PLASTIC = 1,
        METAL = 2,
        FISH = 3,
    }
}
