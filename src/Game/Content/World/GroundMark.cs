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

    public static SceneObject Put(Transform place, string icon)
    {
        var mark = new SceneObject("Mark", place);
        Layer(mark, 0.07f, Face, new Material(Color.White.WithAlpha(0.3f)));
        Layer(mark, 0.075f, Rim, new Material(Color.White.WithAlpha(0.85f)));
        Layer(mark, 0.085f, Square, new Material(texture: Icons.Of(icon).Texture) { IsTransparent = true });
        return mark;
    }

    private static void Layer(SceneObject mark, float height, Func<MeshData> shape, Material paint)
    {
        var layer = Shape.Show(shape.Method.Name, MeshCache.Get(shape.Method, shape), mark.Transform);
        layer.Transform.LocalPosition = new Vector3(0, height, 0);
        var shown = layer.Get<MeshRenderer>()!;
        shown.Material = paint;
        shown.CastsShadow = false;
        paint.IsUnlit = true;
    }

    private static MeshData Face() => Shape.Of(static mesh => mesh.Disc(Vector3.Zero, Radius, Color.White, Sides));

    private static MeshData Rim() =>
        Shape.Of(static mesh =>
        {
            for (var i = 0; i < Sides; i++)
            {
                var (from, to) = (Way(i), Way(i + 1));
                mesh.Quad(from * (Radius - RimWidth), from * Radius, to * Radius, to * (Radius - RimWidth), Color.White);
            }
        });

    private static Vector3 Way(int side)
    {
        var (sine, cosine) = MathF.SinCos(MathF.Tau * side / Sides);
        return new Vector3(sine, 0, cosine);
    }

    /// <summary>A flat quad that maps the whole texture.</summary>
    private static MeshData Square()
    {
        Vector2[] places = [new(0, 1), new(0, 0), new(1, 0), new(0, 1), new(1, 0), new(1, 1)];
        return new MeshData
        {
            Positions = [.. places.Select(static p => new Vector3(p.X - 0.5f, 0, 0.5f - p.Y) * IconSize)],
            Normals = [.. places.Select(static _ => Vector3.UnitY)],
            Colors = [.. places.Select(static _ => Color.White.Packed)],
            SwayAndEmission = new Vector2[places.Length],
            TexCoords = places,
        };
    }
}
