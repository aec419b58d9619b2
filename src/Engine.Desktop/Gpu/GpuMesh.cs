using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A mesh uploaded to the GPU, drawn with instancing.</summary>
internal sealed unsafe class GpuMesh
{
    private const int Byte = 0x1400;
    private const int FirstInstanceAttribute = 5;

    private readonly uint layout;
    private readonly uint vertices;
    private readonly uint indices;
    private readonly int[] starts;

    private GpuMesh(IndexedMesh mesh)
    {
        starts = mesh.Starts;
        layout = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(layout);
        fixed (GpuVertex* data = mesh.Vertices)
            vertices = Rlgl.LoadVertexBuffer(data, mesh.Vertices.Length * sizeof(GpuVertex), false);
        if (mesh.Indices != null)
        {
            fixed (ushort* data = mesh.Indices)
                indices = Rlgl.LoadVertexBufferElement(data, mesh.Indices.Length * sizeof(ushort), false);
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

    /// <summary>Frees a mesh's GPU buffers now, without waiting for the garbage collector.</summary>
    public static void Drop(MeshData mesh)
    {
        IGpuResource displayed = mesh;
        if (displayed.OnDisplay is not GpuMesh?[] levels)
            return;
        displayed.OnDisplay = null;
        foreach (var level in levels.OfType<GpuMesh>())
        {
            GC.SuppressFinalize(level);
            level.Free();
        }
    }

    public static GpuMesh Of(MeshData mesh, MeshDetail detail = MeshDetail.Full) =>
        LevelsOf(mesh)[(int)detail] ??= new GpuMesh(IndexedMesh.Of(mesh, detail));

    public static bool IsUploaded(MeshData mesh, MeshDetail detail) => LevelsOf(mesh)[(int)detail] != null;

    /// <summary>Indexes many meshes in parallel and uploads them; speeds up the first frame of a scene.</summary>
    public static void Upload(IEnumerable<MeshData> meshes, MeshDetail detail)
    {
        foreach (var (mesh, indexed) in meshes.Distinct().AsParallel().Select(mesh => (mesh, IndexedMesh.Of(mesh, detail))).ToList())
        {
            LevelsOf(mesh)[(int)detail] ??= new GpuMesh(indexed);
        }
    }

    public int TrianglesOf(int part) => (starts[part + 1] - starts[part]) / 3;

    /// <summary>Draws one submesh once for each instance in a range of the instance buffer.</summary>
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
        var count = starts[part + 1] - starts[part];
        if (indices == 0)
            Rlgl.DrawVertexArrayInstanced(start, count, number);
        else
            Rlgl.DrawVertexArrayElementsInstanced(0, count, (void*)(start * sizeof(ushort)), number);
    }

    private static GpuMesh?[] LevelsOf(IGpuResource mesh) => (GpuMesh?[])(mesh.OnDisplay ??= new GpuMesh?[(int)MeshDetail.Height + 1]);

    private void Free()
    {
        Rlgl.UnloadVertexArray(layout);
        Rlgl.UnloadVertexBuffer(vertices);
        if (indices != 0)
            Rlgl.UnloadVertexBuffer(indices);
    }

    private static void Describe(uint index, int size, int type, string field)
    {
        var offset = (int)Marshal.OffsetOf<GpuVertex>(field);
        Rlgl.SetVertexAttribute(index, size, type, type != Rlgl.FLOAT, sizeof(GpuVertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
