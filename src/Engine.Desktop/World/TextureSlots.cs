namespace Driftrow.Engine.Desktop.World;

/// <summary>The texture units used to draw the world. Each texture has its own, so that none unbinds another.</summary>
internal static class TextureSlots
{
    public const int Shadows = 0;
    public const int Heights = 1;
    public const int Distances = 2;
    public const int MainTexture = 3;
    public const int Noise = 4;

    public const int Count = 5;

    /// <summary>The named textures of a material follow the engine's own.</summary>
    public const int FirstOfMaterial = Count;
}
