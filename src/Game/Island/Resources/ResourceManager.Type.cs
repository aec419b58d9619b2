public sealed partial class ResourceManager
{
    /// <summary>The resource types. Their names are used in storage keys, so don't rename them.</summary>
    public enum Type
    {
        WOOD = 0,
        FISH = 1,
        WATERMELON = 2,
        PLASTIC = 3,
        CARROT = 4,
        CRAB = 5,
        EGGPLANT = 6,
        TIN = 7,
        OCTOPUS = 8,
        EGG = 9,
        BIGFISH = 10,
        PINEAPPLE = 11,
        COCONUT = 12,
        SEAGULLEGG = 13,
        LOBSTER = 14,
        STRAWBERRY = 15,
        STARFISH = 16,
        BANANA = 17,
        SILVER = 18,
        MANGO = 19,
        GOLD = 20,
        EAGLEEGG = 21,
        GRAPE = 22,
        PEARL = 23,

        /// <summary>Money, for code that expects a resource type.</summary>
        COIN = 24,
    }
}
