/// <summary>A floating piece with a random value that can be put back where it started.</summary>
public sealed class Debris : Component
{
    public DebrisType type = null!;

    /// <summary>Units per second.</summary>
    public float speed = 0.7f;

    public bool collected;

    private Transform? startParent;
    private Vector3 startPosition;

    /// <summary>Takes the piece out of the sea and returns its value.</summary>
    /// <param name="parent">What holds it from now on; without one it is switched off.</param>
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

    /// <summary>Moves the piece along the world's x axis as far as it drifts in some seconds.</summary>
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
