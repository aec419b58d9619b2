/*
 * Interleaves a mesh's parallel arrays into one vertex array, with the normal squeezed into a
 * single integer. The record struct's value equality matters too: IndexedMesh uses whole vertices
 * as dictionary keys to merge identical corners.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>The layout of one vertex in a vertex buffer.</summary>
[StructLayout(LayoutKind.Sequential)]
internal record struct GpuVertex
{
    public Vector3 Position;
    public uint Normal;
    public uint Color;
    public Vector2 SwayAndEmission;
    public Vector2 TexCoord;

    public static GpuVertex[] Of(MeshData mesh)
    {
        var vertices = new GpuVertex[mesh.Positions.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new GpuVertex
            {
                Position = mesh.Positions[i],
                Normal = Pack(mesh.Normals[i]),
                Color = mesh.Colors[i],
                SwayAndEmission = mesh.SwayAndEmission[i],
                TexCoord = mesh.TexCoords?[i] ?? default,
            };
        }

        return vertices;
    }

    /// <summary>Packs a normal into three signed bytes; more precision makes no visible difference.</summary>
    private static uint Pack(Vector3 normal)
    {
        // Casting through sbyte and then byte keeps a negative value's sign bit within its own 8
        // bits: -1 becomes -127, then 0x81, and cannot spill into the neighbouring components.
        static uint ToByte(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
        return ToByte(normal.X) | (ToByte(normal.Y) << 8) | (ToByte(normal.Z) << 16);
    }
}
