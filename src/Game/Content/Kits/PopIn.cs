namespace Driftrow.Content.Kits;

/// <summary>Scales its object up to full size with a bounce whenever it is enabled.</summary>
internal sealed class PopIn : Component
{
    private const float Seconds = 0.35f;

    private float age;

    public void Restart()
    {
        age = 0;
        Apply();
    }

    protected override void OnEnabled() => Restart();

    protected override void OnFrame()
    {
        age = Math.Min(Seconds, age + Clock.Delta);
        Apply();
    }

    private void Apply()
    {
        var time = age / Seconds;
        Transform.LocalScale = new Vector3(1 - (0.6f * (1 - time) * MathF.Cos(time * MathF.PI * 2)));
    }
}
