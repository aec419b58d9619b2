namespace Driftrow.Content.MiniGames;

/// <summary>Blends the underwater camera's haze and background from turquoise to deep blue with increasing depth.</summary>
internal sealed class DepthLighting : Component
{
    private const int DarkestDepth = 130;

    private static readonly Daylight shallow = Daylight.UnderWater with
    {
        SunDirection = Vector3.Normalize(new Vector3(-0.3f, 1, -0.75f)),
        Sun = new Vector3(1, 1, 0.9f) * 1.6f,
        Sky = new Vector3(0.55f, 0.85f, 1) * 0.95f,
        Ground = new Vector3(0.4f, 0.65f, 0.85f) * 0.7f,
        Haze = new Vector3(0.035f, 0.44f, 0.7f),
        HazeDistance = new Vector2(8, 31),
    };

    private static readonly Vector3 deepHaze = new(0.02f, 0.06f, 0.24f);
    private static readonly Color deepBackground = Color.Hex(0x1B3C8C);

    private int shownDepth = -1;

    protected override void OnLateFrame()
    {
        var depth = Math.Clamp((int)-Transform.Position.Y, 0, DarkestDepth);
        if (depth == shownDepth)
            return;
        shownDepth = depth;

        // Eased out, because a linear blend would hardly be noticeable at small depths.
        var blend = 1 - MathF.Pow(1 - (depth / (float)DarkestDepth), 2);
        Get<Camera>()!.Daylight = shallow with
        {
            Haze = Vector3.Lerp(shallow.Haze, deepHaze, blend),
            Background = Color.Lerp(shallow.Background, deepBackground, blend),
        };
    }
}
