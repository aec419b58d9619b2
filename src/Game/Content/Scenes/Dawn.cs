/*
 * Builds a backdrop of unlit shapes in layers of depth: a gradient wall at the back, the sun's
 * discs just before it, and seven drifting clouds nearer still. Build places the shapes, while the
 * lighting values are exposed separately through Light. Both draw on the same gradient, so the
 * background colour matches the horizon.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.Scenes;

/// <summary>The sunrise sky and lighting of the launch scene.</summary>
internal static class Dawn
{
    private const float HorizonDistance = 150;

    /// <summary>The sky's gradient, from the horizon upwards.</summary>
    private static readonly Color[] sky =
    [
        Color.Hex(0xFFE3A8),
        Color.Hex(0xFFC49A),
        Color.Hex(0xF9A9B0),
        Color.Hex(0xC9A5DD),
        Color.Hex(0x8FB4EE),
        Color.Hex(0x6FA6E8),
    ];

    /// <summary>
    /// Reads sky[0], so it must stay below the sky array: static initialisers run in textual order.
    /// </summary>
    public static Daylight Light { get; } =
        new()
        {
            SunDirection = Vector3.Normalize(new Vector3(-0.55f, 0.62f, -0.55f)),
            Sun = new Vector3(1, 0.74f, 0.52f) * 2.1f,
            Sky = new Vector3(0.80f, 0.70f, 0.98f) * 0.9f,
            Ground = new Vector3(1, 0.62f, 0.55f) * 0.75f,
            Haze = new Vector3(2.6f, 1.25f, 0.62f),
            HazeDistance = new Vector2(14, 80),
            Background = sky[0],
        };

    /// <summary>Puts sky, sun and clouds into the scene.</summary>
    public static void Build()
    {
        var dome = Shape.CreateObject("Sky", Shape.Of(Dome));
        MakeUnlit(dome);
        MakeUnlit(Shape.CreateObject("Sun", Shape.Of(Sun)));
        for (var i = 0; i < 7; i++)
        {
            var cloud = Shape.CreateObject("Cloud", Shape.Of(Cloud, seed: i + 5));
            // Clouds stand 16 apart, from x = -46 to 50. The remainder scatters their heights
            // without randomness: 24, 31, 38, 45, 52, 29, 36.
            cloud.Transform.LocalPosition = new Vector3(-46 + (i * 16), 24 + (i * 37 % 30), 118);
            MakeUnlit(cloud);
            cloud.Add<ConstantDrift>(d => d.Speed = 0.5f + (i % 3 * 0.3f));
        }
    }

    /// <summary>
    /// The backdrop shows its painted colours unchanged by the scene's lights, and casts no shadow
    /// on it.
    /// </summary>
    private static void MakeUnlit(SceneObject target)
    {
        var renderer = target.Get<MeshRenderer>()!;
        renderer.Material = new Material { IsUnlit = true };
        renderer.CastsShadow = false;
    }

    private static void Dome(MeshBuilder mesh)
    {
        const int Bands = 40;
        const float Height = 130;
        const float Width = 500;
        for (var band = 0; band < Bands; band++)
        {
            // The last band, 39, gives 4.875, so the index plus one stays within the six colours.
            // Band 12 gives 1.5, halfway between the second and third.
            var gradientPosition = (float)band / Bands * (sky.Length - 1);
            var color = Color.Lerp(sky[(int)gradientPosition], sky[(int)gradientPosition + 1], gradientPosition - (int)gradientPosition);
            // Lowered by 3, so the wall runs from -3 to 127 and its lower edge lies below zero
            // height.
            var (low, high) = ((Height * band / Bands) - 3, (Height * (band + 1) / Bands) - 3);
            mesh.Quad(
                new(-Width, low, HorizonDistance),
                new(-Width, high, HorizonDistance),
                new(Width, high, HorizonDistance),
                new(Width, low, HorizonDistance),
                color
            );
        }
    }

    private static void Sun(MeshBuilder mesh)
    {
        foreach (var (radius, color) in new[] { (26f, 0xFFDFA6), (21f, 0xFFE9B8), (16f, 0xFFF6D8) })
        {
            // Smaller discs come nearer, at depths 149, 148.5 and 148, so that they don't fight
            // with each other or the wall at 150.
            using (mesh.At(new Vector3(14, 12, HorizonDistance - 1 - (26 - radius) / 10), new Vector3(-90, 0, 0)))
                mesh.Disc(Vector3.Zero, radius, Color.Hex(color), 40);
        }
    }

    private static void Cloud(MeshBuilder mesh)
    {
        for (var i = 0; i < 5; i++)
        {
            // The factor runs 0.6, 0.8, 1, 0.8, 0.6, which makes the cloud thickest in the middle.
            var size = mesh.Between(2.2f, 4.2f) * (1 - (MathF.Abs(i - 2) * 0.2f));
            mesh.Ball(
                new Vector3((i - 2) * 3.1f, size * 0.3f, 0),
                new Vector3(size * 1.3f, size * 0.75f, 1),
                Color.Hex(0xFFF3E6),
                2,
                paint: gradientPosition => gradientPosition.Y < 0 ? Color.Hex(0xFFD2C0) : Color.Hex(0xFFF6EC)
            );
        }
    }
}
