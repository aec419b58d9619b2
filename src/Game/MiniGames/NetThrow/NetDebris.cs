/// <summary>A piece of debris that drifts until it leaves the play area or is caught by the net.</summary>
public sealed class NetDebris : Component
{
    /// <summary>The distance from the world's origin to the edge of the play area.</summary>
    private const float PlayAreaEdge = 100;

    [SetAtRuntime]
    public DebrisType type = null!;

    /// <summary>The resource whose unit value the piece is worth.</summary>
    public ResourceManager.Type resourceType;

    /// <summary>The drift speed in units per second.</summary>
    public float speed = 0.7f;

    public DebrisSpawner.Direction direction;
    public bool collected;

    /// <summary>Added to the position when the piece starts.</summary>
    public Vector3 spawnPosoffset;

    /// <summary>Collects the piece and returns its value.</summary>
    /// <param name="parent">The piece's new parent; if null, the piece is destroyed.</param>
    public double Collect(Transform? parent)
    {
        FXManager.MakeFloatingText("+1", Transform.Position);
        collected = true;
        if (parent == null)
            Scenes.Destroy(Object);
        else
            Transform.SetParent(parent);

        // Only caught pieces subscribe, because there are thousands in the sea.
        if (parent != null)
            NetThrowCharacter.onFinished.Add(DestroyIfCaught);
        return ResourceManager.GetData(resourceType)?.value ?? 0;
    }

    /// <summary>Moves the piece by the distance that it drifts in the given time.</summary>
    public void FastForward(float seconds) => Transform.Position += DebrisSpawner.DriftOf(direction) * (seconds * (speed == 0 ? 1 : speed));

    protected override void OnStarted() => Transform.Position += spawnPosoffset;

    protected override void OnFrame()
    {
        var drift = DebrisSpawner.DriftOf(direction);
        if (Vector3.Dot(Transform.Position, drift) > PlayAreaEdge)
            Scenes.Destroy(Object);
        else if (!collected)
            Transform.Position += drift * (Clock.Delta * speed);
    }

    protected override void OnDestroyed() => NetThrowCharacter.onFinished.Remove(DestroyIfCaught);

    private void DestroyIfCaught()
    {
        if (Transform.Parent != null)
            Scenes.Destroy(Object);
    }
}
