using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A mesh on the graphics processor, drawn any number of times at once.</summary>
internal sealed unsafe class GpuMesh
{
    private const int Byte = 0x1400;
    private const int FirstInstanceAttribute = 5;

    private readonly uint layout;
    private readonly uint corners;
    private readonly int[] starts;
    private readonly int count;

    private GpuMesh(MeshData mesh)
    {
        count = mesh.Positions.Length;
        starts = mesh.SubmeshStarts;
        layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(layout);
        fixed (GpuVertex* data = GpuVertex.Of(mesh))
        {
            corners = Rlgl.LoadVertexBuffer(data, count * sizeof(GpuVertex), false);
        }

        Describe(0, 3, Rlgl.FLOAT, nameof(GpuVertex.Position));
        Describe(1, 4, Byte, nameof(GpuVertex.Normal));
        Describe(2, 4, Rlgl.UNSIGNED_BYTE, nameof(GpuVertex.Color));
        Describe(3, 2, Rlgl.FLOAT, nameof(GpuVertex.Traits));
        Describe(4, 2, Rlgl.FLOAT, nameof(GpuVertex.TexCoord));
        for (var i = 0u; i < GpuInstance.Vectors; i++)
        {
            Rlgl.EnableVertexAttribute(FirstInstanceAttribute + i);
            Rlgl.SetVertexAttributeDivisor(FirstInstanceAttribute + i, 1);
        }

        Rlgl.DisableVertexArray();
    }

    ~GpuMesh() => GpuDisposalQueue.Add(Free);

    /// <summary>Frees the copy of a mesh that won't be drawn again, without waiting for the garbage collector.</summary>
    public static void Drop(MeshData mesh)
    {
        IGpuResource displayed = mesh;
        if (displayed.OnDisplay is not GpuMesh known) return;
        displayed.OnDisplay = null;
        GC.SuppressFinalize(known);
        known.Free();
    }

    public static GpuMesh Of(MeshData mesh)
    {
        IGpuResource displayed = mesh;
        if (displayed.OnDisplay is GpuMesh known) return known;
        var made = new GpuMesh(mesh);
        displayed.OnDisplay = made;
        return made;
    }

    /// <summary>Draws one part of the mesh once for each instance in a run of a buffer.</summary>
    public void Draw(int part, uint instances, int first, int number)
    {
        Rlgl.EnableVertexArray(layout);
        Rlgl.EnableVertexBuffer(instances);
        for (var i = 0; i < GpuInstance.Vectors; i++)
        {
            var offset = (first * sizeof(GpuInstance)) + (i * sizeof(Vector4));
            Rlgl.SetVertexAttribute((uint)(FirstInstanceAttribute + i), 4, Rlgl.FLOAT, false, sizeof(GpuInstance), offset);
        }

        var start = starts[part];
        var end = part + 1 < starts.Length ? starts[part + 1] : count;
        Rlgl.DrawVertexArrayInstanced(start, end - start, number);
    }

    private void Free()
    {
        Rlgl.UnloadVertexArray(layout);
        Rlgl.UnloadVertexBuffer(corners);
    }

    private static void Describe(uint index, int size, int type, string field)
    {
        var offset = (int)Marshal.OffsetOf<GpuVertex>(field);
        Rlgl.SetVertexAttribute(index, size, type, type != Rlgl.FLOAT, sizeof(GpuVertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
