namespace Driftrow.Engine.Graphics;

/// <summary>Everything that the display may show: it is told by the components, and never searches the scenes.</summary>
public sealed class RenderScene : IHostService
{
    private readonly UnorderedSet<Renderer> renderers = new();
    private readonly UnorderedSet<Camera> cameras = new();
    private readonly UnorderedSet<WaterSurface> waters = new();
    private readonly UnorderedSet<Floater> floaters = new();
    private int seeds;
    private List<OneFrameMesh> before = [];
    private List<OneFrameMesh> shown = [];
    private List<OneFrameMesh> coming = [];

    public static RenderScene Current => Host.Current.Get<RenderScene>();

    public IReadOnlyList<Renderer> Renderers => renderers.Members;

    public IReadOnlyList<Camera> Cameras => cameras.Members;

    /// <summary>The water that is shown; the latest one when there are several.</summary>
    public WaterSurface? Water => waters.Members.Count > 0 ? waters.Members[^1] : null;

    public IReadOnlyList<Floater> Floaters => floaters.Members;

    /// <summary>Grows whenever something that floats comes, goes or moves.</summary>
    public int FloaterVersion { get; private set; }

    /// <summary>Grows when it is one of those at rest.</summary>
    public int FloaterRestVersion { get; private set; }

    /// <summary>Grows whenever something comes to rest, begins to move, or leaves from rest.</summary>
    public int RestVersion { get; private set; }

    public Daylight Daylight { get; set; } = new();

    internal void Add(Renderer item) => renderers.Add(item);

    internal void Remove(Renderer item)
    {
        renderers.Remove(item);
        if (item.IsAtRest) RestVersion++;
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
        if (item.IsAtRest) FloaterRestVersion++;
    }

    /// <summary>Lets every effect look different, and every run alike.</summary>
    internal int NextSeed() => seeds++;

    internal void DrawOnce(OneFrameMesh item) => coming.Add(item);

    /// <summary>Notes after a step of the rules where everything stands.</summary>
    public void Capture()
    {
        foreach (var item in renderers.Members)
        {
            if (item.Capture()) RestVersion++;
        }

        foreach (var camera in cameras.Members) camera.Capture();
        foreach (var floater in floaters.Members)
        {
            var change = floater.Capture();
            if (change != FloaterChange.None) FloaterVersion++;
            if (change == FloaterChange.OfRest) FloaterRestVersion++;
        }
    }

    /// <summary>Hands over the meshes that were drawn for the last step alone.</summary>
    public void DrawOneFrameMeshes(DrawList list, float blend, int layers)
    {
        for (var i = 0; i < shown.Count; i++)
        {
            var item = shown[i];
            if ((layers & (1 << item.Layer)) == 0) continue;
            var earlier = i < before.Count && before[i].Mesh == item.Mesh ? before[i].World : item.World;
            list.Add(item.Mesh, item.Material, PoseTrack.Between(earlier, item.World, blend), Color.White, item.Part);
        }
    }

    void IHostService.OnLate()
    {
        (before, shown, coming) = (shown, coming, before);
        coming.Clear();
    }
}
