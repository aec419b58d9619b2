namespace Driftrow.Content.Sounds;

/// <summary>Plays a sound once when its object appears.</summary>
internal sealed class AppearanceSound : Component
{
    /// <summary>The clip's name in assets/sounds.</summary>
    public string Sound { get; set; } = "";

    /// <summary>The sound plays only if the player is within this distance.</summary>
    public float MaxDistance { get; set; } = float.MaxValue;

    protected override void OnStarted()
    {
        if (Player.instance is { } player && Vector3.Distance(player.Transform.Position, Transform.Position) <= MaxDistance)
            SoundManager.PlayClip(Sound);
    }
}
