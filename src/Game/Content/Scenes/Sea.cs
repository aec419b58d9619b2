/*
 * Puts the water and the rocks at one shared height, Level, slightly below the origin.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Nature;

namespace Driftrow.Content.Scenes;

/// <summary>The water and the rocks in it.</summary>
public static class Sea
{
    public const float Level = -0.62f;

    public static WaterSurface Water() =>
        new SceneObject("Sea") { Transform = { LocalPosition = new Vector3(0, Level, 0) } }.Add<WaterSurface>();

    public static void Rock(float x, float z, float radius)
    {
        // Seed and yaw follow from the position, so a rock keeps its look: (15, 30) gives seed
        // 135.
        var rock = Shape.CreateObject("Rock", Shape.Of(m => Plants.Rock(m, radius), seed: (int)((x * 7) + z)));
        rock.Transform.LocalPosition = new Vector3(x, Level, z);
        rock.Transform.LocalAngles = new Vector3(0, x * 40, 0);
        rock.Add<Floater>(f =>
        {
            // The corner radius is nearly half the size, making the outline almost a circle.
            f.Size = new Vector2(radius * 1.85f);
            f.CornerRadius = radius * 0.92f;
        });
    }
}
