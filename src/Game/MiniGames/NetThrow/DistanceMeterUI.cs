/// <summary>Shows how far out the net is: a label, and a bar that is full at the landing distance.</summary>
public sealed class DistanceMeterUI : Component
{
    /// <summary>The bar's width. The fill is shifted left by this distance to show an empty bar.</summary>
    public const float BarWidth = 512;

    public NetThrowCharacter? character;
    public Transform? netPos;
    public UiElement fillBar = null!;
    public Label distanceText = null!;
    public float currentDistance;

    /// <summary>The distance at which the net landed.</summary>
    public float distance;

    public bool distanceSet;

    protected override void OnCreated() => NetThrowCharacter.onFinished.Add(DoReset);

    protected override void OnDestroyed() => NetThrowCharacter.onFinished.Remove(DoReset);

    // OnFrame sets the landing distance again after onFinished has reset it; the next game must not inherit it.
    protected override void OnEnabled() => DoReset();

    protected override void OnFrame()
    {
        character = NetObject.minigame?.netCharacter;
        netPos = NetObject.minigame?.net;
        if (!character.IsAlive() || !netPos.IsAlive())
            return;

        currentDistance = Vector3.Distance(character.Transform.Position, netPos.Position);
        distanceText.Text = $"{MathF.Round(currentDistance * 5) - 2}m";
        var fraction = distanceSet ? currentDistance / distance : Math.Clamp(character.percentThrown, 0, 1);
        SetFill(fraction);
        if (!distanceSet && fraction >= 1)
        {
            distance = currentDistance;
            distanceSet = true;
        }
    }

    private void DoReset()
    {
        distanceSet = false;
        distance = 0;
        SetFill(0);
    }

    private void SetFill(float fraction) => fillBar.Position = fillBar.Position with { X = BarWidth * (fraction - 1) };
}
