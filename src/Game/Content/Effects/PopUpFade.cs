namespace Driftrow.Content.Effects;

/// <summary>Lets a sign pop up, rise and fade, in real time.</summary>
internal sealed class PopUpFade : Component
{
    private const float PopTime = 0.22f;

    private float age;

    /// <summary>What moves: an element on a canvas in the world.</summary>
    public UiElement Sign { get; set; } = null!;

    public float Seconds { get; set; } = 1;

    /// <summary>The whole way, in units of the canvas.</summary>
    public Vector2 Way { get; set; } = new(0, 110);

    protected override void OnCreated() => Show();

    protected override void OnFrame()
    {
        age += Clock.UnscaledDelta;
        Show();
    }

    private void Show()
    {
        var way = Math.Clamp(age / Seconds, 0, 1);
        Sign.Position = Way * (1 - MathF.Pow(1 - way, 3));
        Sign.Alpha = 1 - Math.Clamp((way - 0.65f) / 0.35f, 0, 1);
        Sign.Transform.LocalScale = new Vector3(Pop(age / PopTime));
    }

    /// <summary>From small to a little too large, and back to 1.</summary>
    private static float Pop(float time) => time >= 1 ? 1 : 1 - (MathF.Cos(time * MathF.PI * 1.5f) * (1 - time) * 0.7f);
}
