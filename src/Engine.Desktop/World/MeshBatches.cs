/*
 * Gathers instances from Add and draws them from one shared instance buffer, so that equal meshes
 * cost one draw call. A pass has a fixed order: Begin empties the lists and sets the eye, Add
 * files each instance under an opaque batch or in the transparent list, Upload sorts both and
 * gives each instance its place in the buffer, and the draw methods read those places. Batches
 * stay in the dictionary between passes, while the list of those in use is rebuilt each time. The
 * caller binds shaders through a callback that gets the BatchKey.
 */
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
    private const int PassesBetweenCleanups = 600;
    private const int ParallelUploadThreshold = 8;

    private readonly Dictionary<BatchKey, Batch> batches = [];
    private readonly List<Batch> inUse = [];
    private readonly List<TransparentItem> transparent = [];
    private readonly List<MeshData> temporaryMeshes = [];
    private readonly List<MeshData> newMeshes = [];
    private GpuInstance[] instances = new GpuInstance[256];
    private uint buffer;
    private int bufferLength;
    private int passCount;

    /// <summary>The number of triangles drawn since <see cref="Begin"/>.</summary>
    public int TriangleCount { get; private set; }

    /// <summary>Whether meshes with different materials are never drawn together.</summary>
    public bool SplitsByMaterial { get; init; }

    /// <summary>
    /// Each transparent item counts as a batch of its own. ShadowMap skips its copy and second draw
    /// when this is zero after gathering.
    /// </summary>
    public int BatchCount => inUse.Count + transparent.Count;

    public void Begin(Vector3 eye, bool isShadow)
    {
        Eye = eye;
        IsShadow = isShadow;
        // Clean up before the instance lists are cleared: batches filled in the previous pass
        // still hold instances here and survive. After the clearing, every batch would look
        // unused.
        if (++passCount % PassesBetweenCleanups == 0)
            RemoveUnusedBatches();
        foreach (var batch in inUse)
            batch.Instances.Clear();
        // Temporary meshes are released only now, because the previous pass needed them until its
        // last draw call.
        foreach (var mesh in temporaryMeshes)
            GpuMesh.Release(mesh);
        temporaryMeshes.Clear();
        inUse.Clear();
        transparent.Clear();
        TriangleCount = 0;
    }

    public override void Add(MeshData mesh, Material material, in Matrix4x4 world, Color tint, int part = 0)
    {
        var color = material.FadedColor;
        var tinted = new Vector4(color.R * tint.R, color.G * tint.G, color.B * tint.B, color.A * tint.A);
        if (tinted.W < 0.01f)
            return;
        var blendTo = material.BlendColor;
        var instance = new GpuInstance(world, tinted, new Vector4(blendTo.R, blendTo.G, blendTo.B, material.GetFloat(Material.Blend)));
        // The material is part of the key only if the callback needs it, for a shader of its own
        // or because of SplitsByMaterial. Otherwise materials with equal texture and lighting
        // share a batch, and their colours travel in the instance.
        var keyMaterial = SplitsByMaterial || material.Shader != null ? material : null;
        // A shadow pass needs only the shape, so meshes that differ just in material fall into one
        // batch.
        var key = IsShadow
            ? new BatchKey(mesh, part, null, false)
            : new BatchKey(mesh, part, material.Texture, material.IsUnlit, keyMaterial);
        var distance = Vector3.DistanceSquared(world.Translation, Eye);
        // A material alpha of 1 with a tint alpha of 0.5 gives 0.5, which is drawn as transparent.
        // In a shadow pass such a mesh is dropped and casts no shadow.
        if (tinted.W < 0.99f || material.IsTransparent)
        {
            if (!IsShadow)
                transparent.Add(new TransparentItem(key, instance, distance, material.IsTransparent));
            return;
        }

        var batch = BatchOf(key);
        batch.Instances.Add(instance);
        batch.NearestDistance = MathF.Min(batch.NearestDistance, distance);
    }

    /// <summary>
    /// The mesh lives until the next Begin. Its vertices must already be in world space, since the
    /// matrix is the identity, and its sorting distance is therefore measured from the world
    /// origin.
    /// </summary>
    public override void AddTemporary(MeshData mesh, Material material)
    {
        temporaryMeshes.Add(mesh);
        Add(mesh, material, Matrix4x4.Identity, Color.White);
    }

    /// <summary>Uploads the collected instances to the GPU. Call it once, before drawing.</summary>
    public void Upload()
    {
        // A shorter list is just emptied, and its meshes are first requested one by one through
        // GpuMesh.Of while drawing.
        if (newMeshes.Count >= ParallelUploadThreshold)
            GpuMesh.Upload(newMeshes, detail);
        newMeshes.Clear();
        // Draw opaque batches front to back, so that the depth test skips hidden pixels.
        inUse.Sort(static (a, b) => a.NearestDistance.CompareTo(b.NearestDistance));
        // Blending depends on order, so the farthest item comes first.
        transparent.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        var count = transparent.Count;
        foreach (var batch in inUse)
            count += batch.Instances.Count;
        // Doubling leaves room to grow: 300 instances replace the initial array of 256 with one of
        // 600.
        if (instances.Length < count)
            instances = new GpuInstance[count * 2];
        var next = 0;
        foreach (var batch in inUse)
        {
            // Batches of 3 and 2 instances start at 0 and 3, and the transparent items follow from
            // 5. DrawTransparent relies on this layout.
            batch.First = next;
            CollectionsMarshal.AsSpan(batch.Instances).CopyTo(instances.AsSpan(next));
            next += batch.Instances.Count;
        }

        foreach (var item in transparent)
            instances[next++] = item.Instance;
        if (count == 0)
            return;
        if (bufferLength < count)
            Grow(count * 2);
        fixed (GpuInstance* data = instances)
            Rlgl.UpdateVertexBuffer(buffer, data, count * sizeof(GpuInstance), 0);
    }

    /// <summary>Draws all opaque batches.</summary>
    /// <param name="bindProgram">Binds the shader program for a batch.</param>
    public void DrawOpaque(Action<BatchKey> bindProgram)
    {
        var flushedAt = 0;
        foreach (var batch in inUse)
        {
            Draw(batch.Key, batch.First, batch.Instances.Count, bindProgram);
            // The check comes after a whole batch, so one large batch can exceed the limit before
            // the flush.
            if (TriangleCount - flushedAt < SoftwarePipeline.TrianglesPerFlush)
                continue;
            SoftwarePipeline.Flush();
            flushedAt = TriangleCount;
        }
    }

    /// <summary>Draws the transparent meshes, back to front.</summary>
    /// <param name="bindProgram">Binds the shader program for a batch.</param>
    /// <param name="depthOnly">Whether this is the depth prepass, which skips materials with a transparent texture.</param>
    public void DrawTransparent(Action<BatchKey> bindProgram, bool depthOnly)
    {
        // The transparent instances begin where the last opaque batch ends.
        var first = inUse.Count == 0 ? 0 : inUse[^1].First + inUse[^1].Instances.Count;
        for (var i = 0; i < transparent.Count; i++)
        {
            // Items are drawn singly to keep their order. A skipped item still occupies its place,
            // so the index stays first + i.
            if (!depthOnly || !transparent[i].HasTransparentTexture)
                Draw(transparent[i].Key, first + i, 1, bindProgram);
        }
    }

    private void Draw(BatchKey key, int first, int count, Action<BatchKey> bindProgram)
    {
        bindProgram(key);
        var mesh = GpuMesh.Of(key.Mesh, detail);
        mesh.Draw(key.Submesh, buffer, first, count);
        TriangleCount += mesh.TrianglesOf(key.Submesh) * count;
    }

    private Batch BatchOf(BatchKey key)
    {
        if (!batches.TryGetValue(key, out var batch))
        {
            batch = new Batch(key);
            batches[key] = batch;
            if (!GpuMesh.IsUploaded(key.Mesh, detail))
                newMeshes.Add(key.Mesh);
        }
        // An empty instance list marks a batch as not yet in use in this pass. The caller must add
        // an instance right away, or the next call would list the batch twice.
        if (batch.Instances.Count > 0)
            return batch;
        batch.NearestDistance = float.MaxValue;
        inUse.Add(batch);
        return batch;
    }

    /// <summary>Removes empty batches, so that their meshes can be garbage-collected.</summary>
    private void RemoveUnusedBatches()
    {
        foreach (var (key, batch) in batches)
        {
            // Dictionary allows Remove during enumeration, so no list of keys is needed.
            if (batch.Instances.Count == 0)
                batches.Remove(key);
        }
    }

    /// <summary>
    /// The old contents are not copied, because Upload rewrites the buffer from the start right
    /// afterwards.
    /// </summary>
    private void Grow(int length)
    {
        if (buffer != 0)
            Rlgl.UnloadVertexBuffer(buffer);
        buffer = Rlgl.LoadVertexBuffer(null, length * sizeof(GpuInstance), true);
        bufferLength = length;
    }

    private sealed class Batch(BatchKey key)
    {
        public BatchKey Key => key;

        public List<GpuInstance> Instances { get; } = [];

        public int First { get; set; }

        public float NearestDistance { get; set; }
    }

    private readonly record struct TransparentItem(BatchKey Key, GpuInstance Instance, float Distance, bool HasTransparentTexture);
}
