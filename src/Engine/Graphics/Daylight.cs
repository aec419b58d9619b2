using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>The light of a scene. The colours are linear light and may exceed 1.</summary>
public sealed record Daylight
{
    /// <summary>Lighting for underwater cameras: weaker sun and a dense blue haze.</summary>
    public static Daylight UnderWater { get; } =
        new()
        {
            SunDirection = Vector3.Normalize(new Vector3(-0.25f, 1, -0.25f)),
            Sun = new Vector3(0.75f, 1, 0.95f) * 1.3f,
            Sky = new Vector3(0.45f, 0.85f, 1) * 0.9f,
            Ground = new Vector3(0.25f, 0.55f, 0.75f) * 0.6f,
            Haze = new Vector3(0.04f, 0.42f, 0.62f),
            HazeDistance = new Vector2(3, 34),
            Background = Color.Hex(0x1AA0C4),
        };

    /// <summary>The direction towards the sun. The default lights the sides that face the camera and casts shadows away from it.</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new Vector3(-0.58f, 1, -0.52f));

    public Vector3 Sun { get; init; } = new Vector3(1, 0.90f, 0.76f) * 2.05f;

    /// <summary>The ambient light on faces that point up.</summary>
    public Vector3 Sky { get; init; } = new Vector3(0.65f, 0.72f, 1) * 0.95f;

    /// <summary>The ambient light on faces that point down, as if reflected by the deck.</summary>
    public Vector3 Ground { get; init; } = new Vector3(1, 0.68f, 0.58f) * 0.62f;

    public Vector3 Haze { get; init; } = new Vector3(0.52f, 0.90f, 1) * 1.9f;

    /// <summary>The distances from the camera at which the haze begins and reaches its full density.</summary>
    public Vector2 HazeDistance { get; init; } = new(22, 80);

    /// <summary>The clear colour, visible where neither meshes nor sky are drawn.</summary>
    public Color Background { get; init; } = Color.Hex(0xBEEEF0);
}
