/*
 * Stacks three flat layers on one object: a faint disc, a brighter rim and a textured square with
 * the icon. Build gives AddLayer a height, a shape method and a new material for each, and the
 * meshes come from a cache, so marks differ only in their icon.
 */
using Driftrow.Content.Models;
using Driftrow.Widgets;

namespace Driftrow.Content.World;

/// <summary>Builds a flat round mark with an icon on the ground.</summary>
internal static class GroundMark
{
    private const int Sides = 28;
    private const float Radius = 0.62f;
    private const float RimWidth = 0.07f;
    private const float IconSize = 0.84f;

    public static SceneObject Build(Transform parent, string icon)
    {
        var mark = new SceneObject("Mark", parent);
        // The heights differ slightly so that the layers do not lie in one plane, where they would
        // flicker; the icon is the topmost.
        AddLayer(mark, 0.07f, Face, new Material(Color.White.WithAlpha(0.3f)));
        AddLayer(mark, 0.075f, Rim, new Material(Color.White.WithAlpha(0.85f)));
        AddLayer(mark, 0.085f, Square, new Material(texture: Icons.Of(icon).Texture) { IsTransparent = true });
        return mark;
    }

    private static void AddLayer(SceneObject mark, float height, Func<MeshData> shape, Material material)
    {
        // The shape's method serves as the cache key and gives the layer its name, so pass a named
        // method whose mesh depends on no outside state.
        var layer = Shape.CreateObject(shape.Method.Name, MeshCache.Get(shape.Method, shape), mark.Transform);
        layer.Transform.LocalPosition = new Vector3(0, height, 0);
        var renderer = layer.Get<MeshRenderer>()!;
        renderer.Material = material;
        renderer.CastsShadow = false;
        material.IsUnlit = true;
    }

    private static MeshData Face() => Shape.Of(static mesh => mesh.Disc(Vector3.Zero, Radius, Color.White, Sides));

    private static MeshData Rim() =>
        Shape.Of(static mesh =>
        {
            for (var i = 0; i < Sides; i++)
            {
                // The last side runs from direction 27 to 28, a full turn, which closes the ring.
                var (from, to) = (DirectionOf(i), DirectionOf(i + 1));
                mesh.Quad(from * (Radius - RimWidth), from * Radius, to * Radius, to * (Radius - RimWidth), Color.White);
            }
        });

    private static Vector3 DirectionOf(int side)
    {
        // Side 0 points along +Z and side 7, a quarter of 28, along +X.
        var (sine, cosine) = MathF.SinCos(MathF.Tau * side / Sides);
        return new Vector3(sine, 0, cosine);
    }

    /// <summary>A flat quad that maps the whole texture.</summary>
    private static MeshData Square()
    {
        // Two triangles, as six corners. The positions derive from these coordinates: (0, 1)
        // becomes x = -0.42 and z = -0.42, so v = 0 lies towards +Z.
        Vector2[] uvs = [new(0, 1), new(0, 0), new(1, 0), new(0, 1), new(1, 0), new(1, 1)];
        return new MeshData
        {
            Positions = [.. uvs.Select(static p => new Vector3(p.X - 0.5f, 0, 0.5f - p.Y) * IconSize)],
            Normals = [.. uvs.Select(static _ => Vector3.UnitY)],
            Colors = [.. uvs.Select(static _ => Color.White.Packed)],
            SwayAndEmission = new Vector2[uvs.Length],
            TexCoords = uvs,
        };
    }
}
