/// <summary>Marks an object that flies onto its counterpart in the next game's scene.</summary>
public sealed class MiniGameTransitionObject : Component
{
    /// <summary>The path of the counterpart from its scene's root; the object's own path when left empty.</summary>
    public string targetObject = "";

    /// <summary>Seconds of real time before the flight.</summary>
    public float transitionDelay;

    /// <summary>Seconds of game time.</summary>
    public float transitionTime = 0.5f;

    /// <summary>The counterpart among the children of a game's holder and below them.</summary>
    public Transform? FindCounterpart(Transform holder)
    {
        // The first name is that of the old scene's root.
        var slash = targetObject.IndexOf('/');
        var path = slash > 0 ? targetObject[(slash + 1)..] : targetObject;
        var candidates = holder.Children.ToArray();
        return candidates.FirstOrDefault(candidate => candidate.Object.Name == path && candidate != Transform)
            ?? candidates.Select(candidate => candidate.Find(path)).FirstOrDefault(found => found != null && found != Transform);
    }

    protected override void OnCreated()
    {
        if (targetObject == "")
            targetObject = PathOf(Transform);
    }

    private static string PathOf(Transform item) => item.Parent == null ? item.Object.Name : $"{PathOf(item.Parent)}/{item.Object.Name}";
}
