/*
 * Keeps a mesh's vertices and indices in GPU buffers and draws its submeshes instanced. Of and
 * Upload create one object per detail level and store it in an array in the mesh's GpuHandle,
 * where later calls find it. Draw reads the instance data from a buffer that the caller passes in.
 * Release frees the buffers at once; otherwise the finalizer queues them for the render thread.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>A mesh uploaded to the GPU, drawn with instancing.</summary>
internal sealed unsafe class GpuMesh
{
    private const int GlByte = 0x1400;
    /// <summary>
    /// Attributes 0 to 4 are the vertex fields; the five instance vectors take 5 to 9.
    /// </summary>
    private const int FirstInstanceAttribute = 5;

    private readonly uint vertexArray;
    private readonly uint vertexBuffer;
    private readonly uint indexBuffer;
    /// <summary>
    /// Has one more entry than there are submeshes, so that each one ends where the next starts.
    /// Counts indices, or vertices if the mesh has none.
    /// </summary>
    private readonly int[] submeshStarts;

    private GpuMesh(IndexedMesh mesh)
    {
        submeshStarts = mesh.SubmeshStarts;
        vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(vertexArray);
        fixed (GpuVertex* data = mesh.Vertices)
            vertexBuffer = Rlgl.LoadVertexBuffer(data, mesh.Vertices.Length * sizeof(GpuVertex), false);
        if (mesh.Indices != null)
        {
            // Loaded while the vertex array is bound, which remembers the index buffer for Draw.
            fixed (ushort* data = mesh.Indices)
                indexBuffer = Rlgl.LoadVertexBufferElement(data, mesh.Indices.Length * sizeof(ushort), false);
        }

        SetAttribute(0, 3, Rlgl.FLOAT, nameof(GpuVertex.Position));
        SetAttribute(1, 4, GlByte, nameof(GpuVertex.Normal));
        SetAttribute(2, 4, Rlgl.UNSIGNED_BYTE, nameof(GpuVertex.Color));
        SetAttribute(3, 2, Rlgl.FLOAT, nameof(GpuVertex.SwayAndEmission));
        SetAttribute(4, 2, Rlgl.FLOAT, nameof(GpuVertex.TexCoord));
        for (var i = 0u; i < GpuInstance.VectorCount; i++)
        {
            Rlgl.EnableVertexAttribute(FirstInstanceAttribute + i);
            // Advances once per instance instead of once per vertex. Draw sets the pointers, as
            // only it knows the instance buffer.
            Rlgl.SetVertexAttributeDivisor(FirstInstanceAttribute + i, 1);
        }

        Rlgl.DisableVertexArray();
    }

    /// <summary>
    /// The queued delegate keeps this object reachable until its buffers are freed.
    /// </summary>
    ~GpuMesh() => GpuDisposalQueue.Add(Free);

    /// <summary>Frees a mesh's GPU buffers now, without waiting for the garbage collector.</summary>
    public static void Release(MeshData mesh)
    {
        IGpuResource resource = mesh;
        if (resource.GpuHandle is not GpuMesh?[] levels)
            return;
        resource.GpuHandle = null;
        foreach (var level in levels.OfType<GpuMesh>())
        {
            // The finalizer would otherwise free the same ids again, when they may already belong
            // to other buffers.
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
        // Only the indexing runs in parallel; ToList completes it before the uploads, which stay
        // on the calling thread.
        foreach (var (mesh, indexed) in meshes.Distinct().AsParallel().Select(mesh => (mesh, IndexedMesh.Of(mesh, detail))).ToList())
        {
            LevelsOf(mesh)[(int)detail] ??= new GpuMesh(indexed);
        }
    }

    /// <summary>
    /// Starts of 0, 36 and 96 give part 1 (96 - 36) / 3 = 20 triangles.
    /// </summary>
    public int TrianglesOf(int part) => (submeshStarts[part + 1] - submeshStarts[part]) / 3;

    /// <summary>Draws one submesh once for each instance in a range of the instance buffer.</summary>
    public void Draw(int part, uint instances, int first, int instanceCount)
    {
        Rlgl.EnableVertexArray(vertexArray);
        Rlgl.EnableVertexBuffer(instances);
        for (var i = 0; i < GpuInstance.VectorCount; i++)
        {
            // The range is chosen by shifting the pointers: an instance is 80 bytes, so first = 2
            // and i = 1 give 160 + 16 = 176.
            var offset = (first * sizeof(GpuInstance)) + (i * sizeof(Vector4));
            Rlgl.SetVertexAttribute((uint)(FirstInstanceAttribute + i), 4, Rlgl.FLOAT, false, sizeof(GpuInstance), offset);
        }

        var start = submeshStarts[part];
        var count = submeshStarts[part + 1] - submeshStarts[part];
        // With an index buffer bound, the pointer argument is a byte offset: start 36 becomes 72.
        if (indexBuffer == 0)
            Rlgl.DrawVertexArrayInstanced(start, count, instanceCount);
        else
            Rlgl.DrawVertexArrayElementsInstanced(0, count, (void*)(start * sizeof(ushort)), instanceCount);
    }

    /// <summary>
    /// Height has to stay the highest detail value, because it sets the array's length.
    /// </summary>
    private static GpuMesh?[] LevelsOf(IGpuResource mesh) => (GpuMesh?[])(mesh.GpuHandle ??= new GpuMesh?[(int)MeshDetail.Height + 1]);

    private void Free()
    {
        Rlgl.UnloadVertexArray(vertexArray);
        Rlgl.UnloadVertexBuffer(vertexBuffer);
        if (indexBuffer != 0)
            Rlgl.UnloadVertexBuffer(indexBuffer);
    }

    private static void SetAttribute(uint index, int size, int type, string field)
    {
        var offset = (int)Marshal.OffsetOf<GpuVertex>(field);
        // Integer types are normalized, so a colour byte of 255 reaches the shader as 1.0; floats
        // pass unchanged.
        Rlgl.SetVertexAttribute(index, size, type, type != Rlgl.FLOAT, sizeof(GpuVertex), offset);
        Rlgl.EnableVertexAttribute(index);
    }
}
