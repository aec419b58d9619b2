namespace Driftrow.Engine.Animation;

/// <summary>The movable parts below an animator, by their object's name. A name without an object is harmless.</summary>
public sealed class Rig
{
    private readonly Animator animator;
    private readonly Dictionary<string, RigPart> parts = new(StringComparer.Ordinal);
    private readonly List<RigPart> inUse = [];
    private int seenContent = -1;

    internal Rig(Animator animator)
    {
        this.animator = animator;
        Self = new RigPart(this);
        Self.Bind(animator.Transform);
        inUse.Add(Self);
    }

    /// <summary>The animator's own object.</summary>
    public RigPart Self { get; }

    /// <summary>How fast the model goes over the ground, in its own units.</summary>
    public float Speed => animator.GroundSpeed;

    /// <summary>How much the movement being made counts, while one gives way to another.</summary>
    internal float Weight { get; set; } = 1;

    /// <summary>The part of a name, or of a path as in "Panel/Icon".</summary>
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
            inUse.Add(part);
            return part;
        }
    }

    /// <summary>The value of one of the animator's parameters.</summary>
    public float Number(string parameter) => animator.GetFloat(parameter);

    internal void Begin()
    {
        if (seenContent != animator.Transform.ContentVersion)
            BindAgain();
        foreach (var part in inUse)
            part.Begin();
    }

    internal void Apply()
    {
        foreach (var part in inUse)
            part.Apply();
    }

    private void BindAgain()
    {
        seenContent = animator.Transform.ContentVersion;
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
