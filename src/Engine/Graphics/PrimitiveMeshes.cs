using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Ready-made meshes of unit size that lines, trails and effects are put together from.</summary>
internal static class PrimitiveMeshes
{
    /// <summary>A rod of radius 1 along z from 0 to 1.</summary>
    public static MeshData Rod { get; } =
        Build(builder =>
        {
            using var alongZ = builder.At(Vector3.Zero, new Vector3(90, 0, 0));
            builder.Frustum(Vector3.Zero, bottomRadius: 1, topRadius: 1, height: 1, Color.White, sides: 6);
        });

    public static MeshData Puff { get; } = Build(builder => builder.Ball(Vector3.Zero, 0.5f, Color.White, detail: 1));

    /// <summary>Returns the matrix that stretches <see cref="Rod"/> from one point to another.</summary>
    public static Matrix4x4 RodBetween(Vector3 from, Vector3 to, float thickness)
    {
        var along = to - from;
        return Matrix4x4.CreateScale(thickness, thickness, along.Length())
            * Matrix4x4.CreateFromQuaternion(Angles.LookRotation(along, Vector3.UnitY))
            * Matrix4x4.CreateTranslation(from);
    }

    private static MeshData Build(Action<MeshBuilder> draw)
    {
        var builder = new MeshBuilder();
        draw(builder);
        return builder.Build();
    }
}
