namespace Driftrow.Content.Sounds;

/// <summary>A sound by which something tells, once, that it has come.</summary>
internal sealed class AppearanceSound : Component
{
    /// <summary>The file below assets/sounds.</summary>
    public string Sound { get; set; } = "";

    /// <summary>Further away from the player it comes in silence.</summary>
    public float Reach { get; set; } = float.MaxValue;

    protected override void OnStarted()
    {
        if (Player.instance is { } player && Vector3.Distance(player.Transform.Position, Transform.Position) <= Reach)
            SoundManager.PlayClip(Sound);
    }
}
