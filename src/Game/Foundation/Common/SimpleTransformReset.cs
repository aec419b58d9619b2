/// <summary>Saves its object's parent, position and rotation so that they can be restored.</summary>
public sealed class SimpleTransformReset : Component
{
    /// <summary>
    /// Each instance is in this per-host list from its creation until its destruction, even before
    /// it has saved a transform.
    /// </summary>
    private static readonly PerHost<List<SimpleTransformReset>> all = new(() => []);

    public SavedTransform save;

    public static List<SimpleTransformReset> objects => all.Value;

    /// <summary>
    /// List.ForEach throws if the list changes during the loop, so a reset must not create or
    /// destroy one of these components synchronously.
    /// </summary>
    public static void ResetAllTransforms() => objects.ForEach(static item => item.ResetTransform());

    /// <summary>
    /// Position and rotation are local, so they only have meaning together with the parent saved
    /// beside them. Scale is not saved, and a later call replaces the earlier save.
    /// </summary>
    public void SaveTransform() =>
        save = new SavedTransform
        {
            parent = Transform.Parent,
            position = Transform.LocalPosition,
            rotation = Transform.LocalRotation,
            transform = Transform,
        };

    public void ResetTransform()
    {
        if (!save.transform.IsAlive())
            return;
        // The parent is restored first because the two local values below were measured under it.
        save.transform.SetParent(save.parent.OrNull());
        save.transform.LocalPosition = save.position;
        save.transform.LocalRotation = save.rotation;
    }

    protected override void OnCreated() => objects.Add(this);

    protected override void OnStarted() => SaveTransform();

    protected override void OnDestroyed() => objects.Remove(this);

    public struct SavedTransform
    {
        public Transform? parent;
        public Vector3 position;
        public Quaternion rotation;
        public Transform? transform;
    }
}
