namespace Driftrow.Engine.Animation;

/// <summary>The animatable descendants of an animator, by object name. Posing a name that has no object does nothing.</summary>
public sealed class Rig
{
    private readonly Animator animator;
    private readonly Dictionary<string, RigPart> parts = new(StringComparer.Ordinal);
    private readonly List<RigPart> usedParts = [];
    private int boundContentVersion = -1;

    internal Rig(Animator animator)
    {
        this.animator = animator;
        Self = new RigPart(this);
        Self.Bind(animator.Transform);
        usedParts.Add(Self);
    }

    /// <summary>The animator's own object.</summary>
    public RigPart Self { get; }

    /// <summary>The model's horizontal speed, in model units per second.</summary>
    public float Speed => animator.GroundSpeed;

    /// <summary>The blend weight of the pose being applied; below 1 during a cross-fade.</summary>
    internal float Weight { get; set; } = 1;

    /// <summary>The part with a name, or at a path such as "Panel/Icon".</summary>
    public RigPart this[string name]
    {
        get
        {
            if (parts.TryGetValue(name, out var part))
                return part;
            part = new RigPart(this);
            part.Bind(Find(animator.Transform, name));
            part.Begin();
            parts.Add(name, part);
            usedParts.Add(part);
            return part;
        }
    }

    internal void Begin()
    {
        if (boundContentVersion != animator.Transform.ContentVersion)
            Rebind();
        foreach (var part in usedParts)
            part.Begin();
    }

    internal void Apply()
    {
        foreach (var part in usedParts)
            part.Apply();
    }

    private void Rebind()
    {
        boundContentVersion = animator.Transform.ContentVersion;
        foreach (var (name, part) in parts)
            part.Bind(Find(animator.Transform, name));
    }

    private static Transform? Find(Transform from, string name)
    {
        if (from.Find(name) is { } direct)
            return direct;
        foreach (var child in from.Children)
        {
            if (Find(child, name) is { } below)
                return below;
        }

        return null;
    }
}
