using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// The enabled renderers, cameras, water and floaters. Components register themselves, so rendering never searches the scenes.
/// </summary>
public sealed class RenderScene : IHostService
{
    private const int MaxRestChanges = 256;

    private readonly Vector4[] restChanges = new Vector4[MaxRestChanges];
    private readonly UnorderedSet<Renderer> renderers = new();
    private readonly UnorderedSet<Camera> cameras = new();
    private readonly UnorderedSet<WaterSurface> waters = new();
    private readonly UnorderedSet<Floater> floaters = new();
    private int nextSeed;
    private List<OneFrameMesh> previousMeshes = [];
    private List<OneFrameMesh> currentMeshes = [];
    private List<OneFrameMesh> pendingMeshes = [];

    public static RenderScene Current => Host.Current.Get<RenderScene>();

    public IReadOnlyList<Renderer> Renderers => renderers.Members;

    public IReadOnlyList<Camera> Cameras => cameras.Members;

    /// <summary>The water surface to draw; the last one added if there are several.</summary>
    public WaterSurface? Water => waters.Members.Count > 0 ? waters.Members[^1] : null;

    public IReadOnlyList<Floater> Floaters => floaters.Members;

    /// <summary>Incremented whenever a floater is added, removed or moved.</summary>
    public int FloaterVersion { get; private set; }

    /// <summary>Incremented whenever the set of floaters at rest changes.</summary>
    public int FloaterRestVersion { get; private set; }

    /// <summary>Incremented whenever a shadow caster comes to rest, starts moving, or is removed while at rest.</summary>
    public int RestVersion { get; private set; }

    public Daylight Daylight { get; set; } = new();

    /// <summary>
    /// Returns the bounding sphere of the change that followed a <see cref="RestVersion"/>; null if it is no longer stored.
    /// </summary>
    public Vector4? RestChange(int version) =>
        RestVersion - version is > 0 and <= MaxRestChanges ? restChanges[version % MaxRestChanges] : null;

    internal void Add(Renderer item) => renderers.Add(item);

    internal void Remove(Renderer item)
    {
        renderers.Remove(item);
        if (item.IsAtRest)
            RecordRestChange(item, item.BoundingSphere);
    }

    internal void Add(Camera item) => cameras.Add(item);

    internal void Remove(Camera item) => cameras.Remove(item);

    internal void Add(WaterSurface item) => waters.Add(item);

    internal void Remove(WaterSurface item) => waters.Remove(item);

    internal void Add(Floater item)
    {
        floaters.Add(item);
        FloaterVersion++;
    }

    internal void Remove(Floater item)
    {
        floaters.Remove(item);
        FloaterVersion++;
        if (item.IsAtRest)
            FloaterRestVersion++;
    }

    /// <summary>Returns a seed for a particle effect: different for each effect, but the same in every run.</summary>
    internal int NextSeed() => nextSeed++;

    internal void DrawOnce(OneFrameMesh item) => pendingMeshes.Add(item);

    /// <summary>Records the poses of all renderers, cameras and floaters after a step.</summary>
    public void Capture()
    {
        foreach (var item in renderers.Members)
        {
            var previousSphere = item.BoundingSphere;
            if (item.Capture())
                RecordRestChange(item, previousSphere);
        }

        foreach (var camera in cameras.Members)
            camera.Capture();
        foreach (var floater in floaters.Members)
        {
            var change = floater.Capture();
            if (change != FloaterChange.None)
                FloaterVersion++;
            if (change == FloaterChange.RestChanged)
                FloaterRestVersion++;
        }
    }

    /// <summary>Adds the meshes that <see cref="Rendering.DrawMesh"/> submitted in the last step to a draw list.</summary>
    /// <param name="isVisible">Culls by bounding sphere.</param>
    public void DrawOneFrameMeshes(DrawList list, float blend, int layers, Func<Vector4, bool>? isVisible = null)
    {
        for (var i = 0; i < currentMeshes.Count; i++)
        {
            var item = currentMeshes[i];
            if ((layers & (1 << item.Layer)) == 0)
                continue;
            if (isVisible?.Invoke(item.Mesh.Bounds.BoundingSphere(item.World)) == false)
                continue;
            var earlier = i < previousMeshes.Count && previousMeshes[i].Mesh == item.Mesh ? previousMeshes[i].World : item.World;
            list.Add(item.Mesh, item.Material, PoseHistory.Interpolate(earlier, item.World, blend), Color.White, item.Part);
        }
    }

    void IHostService.OnLate()
    {
        (previousMeshes, currentMeshes, pendingMeshes) = (currentMeshes, pendingMeshes, previousMeshes);
        pendingMeshes.Clear();
    }

    private void RecordRestChange(Renderer item, Vector4 sphere)
    {
        if (item.CastsShadow)
            restChanges[RestVersion++ % MaxRestChanges] = sphere;
    }
}
