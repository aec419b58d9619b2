using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Color = Driftrow.Engine.Graphics.Color;
using Material = Driftrow.Engine.Graphics.Material;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Collects the meshes of one view and draws identical ones in one instanced call.</summary>
internal sealed unsafe class MeshBatches(MeshDetail detail = MeshDetail.Full) : DrawList
{
    private const int PicturesToForget = 600;
    private const int NewMeshesWorthThreads = 8;

    private readonly Dictionary<BatchKey, Batch> batches = [];
    private readonly List<Batch> inUse = [];
    private readonly List<SeeThrough> seeThrough = [];
    private readonly List<MeshData> once = [];
    private readonly List<MeshData> newMeshes = [];
    private GpuInstance[] instances = new GpuInstance[256];
    private uint buffer;
    private int bufferLength;
    private int pictures;

    /// <summary>The number of triangles drawn since <see cref="Begin"/>.</summary>
    public int TriangleCount { get; private set; }

    /// <summary>Whether meshes with different materials are never drawn together.</summary>
    public bool SplitsByMaterial { get; init; }

    public int BatchCount => inUse.Count + seeThrough.Count;

    public void Begin(Vector3 eye, bool isShadow)
    {
        Eye = eye;
        IsShadow = isShadow;
        if (++pictures % PicturesToForget == 0)
            ForgetUnused();
        foreach (var batch in inUse)
            batch.Members.Clear();
        foreach (var mesh in once)
            GpuMesh.Drop(mesh);
        once.Clear();
        inUse.Clear();
        seeThrough.Clear();
        TriangleCount = 0;
    }

    public override void Add(MeshData mesh, Material material, in Matrix4x4 world, Color tint, int part = 0)
    {
        var color = material.ShownColor;
        var paint = new Vector4(color.R * tint.R, color.G * tint.G, color.B * tint.B, color.A * tint.A);
        if (paint.W < 0.01f)
            return;
        var blendTo = material.BlendColor;
        var instance = new GpuInstance(world, paint, new Vector4(blendTo.R, blendTo.G, blendTo.B, material.GetFloat(Material.Blend)));
        var own = SplitsByMaterial || material.Shader != null ? material : null;
        var look = IsShadow ? new BatchKey(mesh, part, null, false) : new BatchKey(mesh, part, material.Texture, material.IsUnlit, own);
        var distance = Vector3.DistanceSquared(world.Translation, Eye);
        if (paint.W < 0.99f || material.IsTransparent)
        {
            if (!IsShadow)
                seeThrough.Add(new SeeThrough(look, instance, distance, material.IsTransparent));
            return;
        }

        var batch = BatchOf(look);
        batch.Members.Add(instance);
        batch.Nearest = MathF.Min(batch.Nearest, distance);
    }

    public override void AddOnce(MeshData mesh, Material material)
    {
        once.Add(mesh);
        Add(mesh, material, Matrix4x4.Identity, Color.White);
    }

    /// <summary>Uploads the collected instances to the GPU. Call it once, before drawing.</summary>
    public void Upload()
    {
        if (newMeshes.Count >= NewMeshesWorthThreads)
            GpuMesh.Upload(newMeshes, detail);
        newMeshes.Clear();
        // Draw opaque batches front to back, so that the depth test skips hidden pixels.
        inUse.Sort(static (a, b) => a.Nearest.CompareTo(b.Nearest));
        seeThrough.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        var count = seeThrough.Count;
        foreach (var batch in inUse)
            count += batch.Members.Count;
        if (instances.Length < count)
            instances = new GpuInstance[count * 2];
        var next = 0;
        foreach (var batch in inUse)
        {
            batch.First = next;
            CollectionsMarshal.AsSpan(batch.Members).CopyTo(instances.AsSpan(next));
            next += batch.Members.Count;
        }

        foreach (var item in seeThrough)
            instances[next++] = item.Instance;
        if (count == 0)
            return;
        if (bufferLength < count)
            Grow(count * 2);
        fixed (GpuInstance* data = instances)
            Rlgl.UpdateVertexBuffer(buffer, data, count * sizeof(GpuInstance), 0);
    }

    /// <summary>Draws all opaque batches.</summary>
    /// <param name="choose">Binds the shader program for a batch.</param>
    public void DrawOpaque(Action<BatchKey> choose)
    {
        var flushedAt = 0;
        foreach (var batch in inUse)
        {
            Draw(batch.Look, batch.First, batch.Members.Count, choose);
            if (TriangleCount - flushedAt < SoftwarePipeline.TrianglesPerFlush)
                continue;
            SoftwarePipeline.Flush();
            flushedAt = TriangleCount;
        }
    }

    /// <summary>Draws the transparent meshes, back to front.</summary>
    /// <param name="choose">Binds the shader program for a batch.</param>
    /// <param name="depthOnly">Whether this is the depth prepass, which skips materials with a transparent texture.</param>
    public void DrawTransparent(Action<BatchKey> choose, bool depthOnly)
    {
        var first = inUse.Count == 0 ? 0 : inUse[^1].First + inUse[^1].Members.Count;
        for (var i = 0; i < seeThrough.Count; i++)
        {
            if (!depthOnly || !seeThrough[i].HasSoftEdges)
                Draw(seeThrough[i].Look, first + i, 1, choose);
        }
    }

    private void Draw(BatchKey look, int first, int count, Action<BatchKey> choose)
    {
        choose(look);
        var mesh = GpuMesh.Of(look.Mesh, detail);
        mesh.Draw(look.Part, buffer, first, count);
        TriangleCount += mesh.TrianglesOf(look.Part) * count;
    }

    private Batch BatchOf(BatchKey look)
    {
        if (!batches.TryGetValue(look, out var batch))
        {
            batch = new Batch(look);
            batches[look] = batch;
            if (!GpuMesh.IsUploaded(look.Mesh, detail))
                newMeshes.Add(look.Mesh);
        }
        if (batch.Members.Count > 0)
            return batch;
        batch.Nearest = float.MaxValue;
        inUse.Add(batch);
        return batch;
    }

    /// <summary>Removes empty batches, so that their meshes can be garbage-collected.</summary>
    private void ForgetUnused()
    {
        foreach (var (look, batch) in batches)
        {
            if (batch.Members.Count == 0)
                batches.Remove(look);
        }
    }

    private void Grow(int length)
    {
        if (buffer != 0)
            Rlgl.UnloadVertexBuffer(buffer);
        buffer = Rlgl.LoadVertexBuffer(null, length * sizeof(GpuInstance), true);
        bufferLength = length;
    }

    private sealed class Batch(BatchKey look)
    {
        public BatchKey Look => look;

        public List<GpuInstance> Members { get; } = [];

        public int First { get; set; }

        public float Nearest { get; set; }
    }

    private readonly record struct SeeThrough(BatchKey Look, GpuInstance Instance, float Distance, bool HasSoftEdges);
}
