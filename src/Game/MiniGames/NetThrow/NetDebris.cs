/// <summary>A piece of debris that drifts until it leaves the play area or is caught by the net.</summary>
public sealed class NetDebris : Component
{
    /// <summary>How far the play area reaches from the world's origin.</summary>
    private const float PlayAreaEdge = 100;

    [SetAtRuntime]
    public DebrisType type = null!;

    /// <summary>The resource whose unit value the piece is worth.</summary>
    public ResourceManager.Type resourceType;

    /// <summary>Units per second.</summary>
    public float speed = 0.7f;

    public DebrisSpawner.Direction direction;
    public bool collected;

    /// <summary>Added to the position when the piece starts.</summary>
    public Vector3 spawnPosoffset;

    /// <summary>Takes the piece out of the sea and returns its value.</summary>
    /// <param name="parent">What holds it from now on; without one it is destroyed.</param>
    public double Collect(Transform? parent)
    {
        FXManager.MakeFloatingText("+1", Transform.Position);
        collected = true;
        if (parent == null)
            Scenes.Destroy(Object);
        else
            Transform.SetParent(parent);

        // Only caught pieces listen: there are thousands in the sea.
        if (parent != null)
            NetThrowCharacter.onFinished.Add(DestroyIfCaught);
        return ResourceManager.GetData(resourceType)?.value ?? 0;
    }

    /// <summary>Moves the piece as far as it drifts in some seconds.</summary>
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
