/// <summary>A loot animal that hovers above its place.</summary>
public sealed class LootFlyAnimal : LootAnimal
{
    // TODO
}
