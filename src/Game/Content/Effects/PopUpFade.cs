namespace Driftrow.Content.Effects;

/// <summary>Makes a sign pop up, rise and fade out, in real time.</summary>
internal sealed class PopUpFade : Component
{
    private const float PopTime = 0.22f;

    private float age;

    /// <summary>The animated element, on a world-space canvas.</summary>
    public UiElement Sign { get; set; } = null!;

    public float Seconds { get; set; } = 1;

    /// <summary>The total movement, in canvas units.</summary>
    public Vector2 Movement { get; set; } = new(0, 110);

    protected override void OnCreated() => UpdateSign();

    protected override void OnFrame()
    {
        age += Clock.UnscaledDelta;
        UpdateSign();
    }

    private void UpdateSign()
    {
        var progress = Math.Clamp(age / Seconds, 0, 1);
        Sign.Position = Movement * (1 - MathF.Pow(1 - progress, 3));
        Sign.Alpha = 1 - Math.Clamp((progress - 0.65f) / 0.35f, 0, 1);
        Sign.Transform.LocalScale = new Vector3(PopScale(age / PopTime));
    }

    /// <summary>The scale curve: starts small, overshoots a little and settles at 1.</summary>
    private static float PopScale(float time) => time >= 1 ? 1 : 1 - (MathF.Cos(time * MathF.PI * 1.5f) * (1 - time) * 0.7f);
}
