/// <summary>Marks an object that is animated to the pose of its counterpart in the next game's scene.</summary>
public sealed class MiniGameTransitionObject : Component
{
    /// <summary>The path of the counterpart from its scene's root; the object's own path when left empty.</summary>
    public string targetObject = "";

    /// <summary>The delay before the animation, in seconds of real time.</summary>
    public float transitionDelay;

    /// <summary>The animation's duration, in seconds of game time.</summary>
    public float transitionTime = 0.5f;

    /// <summary>Finds the counterpart among the descendants of a game's holder object.</summary>
    public Transform? FindCounterpart(Transform holder)
    {
        // Skip the first path segment, which names the old scene's root.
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
