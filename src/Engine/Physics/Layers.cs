namespace Driftrow.Engine.Physics;

/// <summary>The named object layers and which of them collide. Cameras and rays select layers by a mask.</summary>
public static class Layers
{
    /// <summary>The mask that holds every layer.</summary>
    public const int All = -1;

    /// <summary>Each layer with the layers it collides with. A pair needs to be listed on one side only.</summary>
    private static readonly (string Name, string[] CollidesWith)[] table =
    [
        ("Default", ["Default", "World", "Player", "Collectable"]),
        ("World", ["Player", "Collectable"]),
        ("Player", ["Player", "Collectable", "Zone"]),
        ("Zone", []),
        ("Collectable", []),
        ("LootAnimalUI", []),
        ("Fish", ["Net"]),
        ("Net", []),
        ("Signs", []),
        ("SeaGame", []),
        ("UnderWater", []),
    ];

    private static readonly int[] collisionMasks = table.Select((_, layer) => CollisionMaskOf(layer)).ToArray();

    /// <summary>The index of a named layer, for <see cref="SceneObject.Layer"/>.</summary>
    public static int Of(string name)
    {
        var layer = Array.FindIndex(table, row => row.Name == name);
        if (layer >= 0)
            return layer;
        throw new ArgumentException(
            $"There is no layer \"{name}\"; known are {string.Join(", ", table.Select(r => r.Name))}.",
            nameof(name)
        );
    }

    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= 1 << Of(name);
        return mask;
    }

    /// <summary>Whether objects on the two layers collide.</summary>
    public static bool Collide(int one, int other) =>
        (uint)one < (uint)collisionMasks.Length && (uint)other < (uint)collisionMasks.Length && (collisionMasks[one] & (1 << other)) != 0;

    private static int CollisionMaskOf(int layer)
    {
        var mask = 0;
        for (var other = 0; other < table.Length; other++)
        {
            if (table[layer].CollidesWith.Contains(table[other].Name) || table[other].CollidesWith.Contains(table[layer].Name))
                mask |= 1 << other;
        }

        return mask;
    }
}
