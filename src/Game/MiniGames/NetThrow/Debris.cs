/// <summary>A floating piece of debris that has a random value and can respawn at its start position.</summary>
public sealed class Debris : Component
{
    public DebrisType type = null!;

    /// <summary>The drift speed in units per second.</summary>
    public float speed = 0.7f;

    public bool collected;

    private Transform? startParent;
    private Vector3 startPosition;

    /// <summary>Collects the piece and returns its value.</summary>
    /// <param name="parent">The piece's new parent; if null, the piece is deactivated.</param>
    public double Collect(Transform? parent)
    {
        var value = Math.Floor(double.Lerp(type.minValue, type.maxValue, Chance.Value));
        FXManager.MakeFloatingText("+" + Currency.Format(value), Transform.Position);
        if (parent == null)
            Object.SetActive(false);
        else
            Transform.SetParent(parent);
        collected = true;
        return value;
    }

    /// <summary>Moves the piece along the world's x axis by the distance that it drifts in the given time.</summary>
    public void FastForward(float seconds) => Transform.Position += Vector3.UnitX * (seconds * (speed == 0 ? 1 : speed));

    public void Respawn()
    {
        Transform.SetParent(startParent);
        Transform.Position = startPosition;
        Object.SetActive(true);
    }

    protected override void OnStarted()
    {
        startParent = Transform.Parent;
        startPosition = Transform.Position;
    }
}
