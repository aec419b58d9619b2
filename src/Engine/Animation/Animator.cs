namespace Driftrow.Engine.Animation;

/// <summary>
/// Plays the states of a controller on the named descendants of its object. Deactivating the object resets the states but keeps the
/// parameters.
/// </summary>
public sealed partial class Animator : Component
{
    /// <summary>Pass as the layer to search all layers for the state.</summary>
    public const int AnyLayer = -1;

    private readonly HashSet<string> unknownStates = [];
    private AnimatorController? controller;
    private LayerPlayer[] layers = [];
    private Rig? rig;

    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            controller = value;
            Restart();
            ApplyPose();
        }
    }

    /// <summary>Playback speed: 1 is normal, 0 pauses.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>
    /// Plays a state and applies its pose immediately. With a normalised time (0 to 1) the state restarts there; without one, a state that
    /// is already playing continues. An unknown state is ignored with a warning.
    /// </summary>
    public void Play(string state, float? at = null, int layer = AnyLayer)
    {
        if (Find(state, layer) is not var (player, found))
            return;
        if (at == null && player.State == found)
            return;
        player.Begin(found, at ?? 0, at == null && Speed > 0 ? found.FadeIn : 0);
        ApplyPose();
    }

    /// <summary>Cross-fades to another state. The duration is a fraction of the current clip's length.</summary>
    public void CrossFade(string state, float duration, int layer = AnyLayer)
    {
        if (Find(state, layer) is not var (player, found) || player.State == found)
            return;
        player.Begin(found, 0, duration * player.State.Clip.Length);
    }

    /// <summary>The name of the state a layer is in; empty when there is no such layer.</summary>
    public string StateOf(int layer = 0) => layer < layers.Length ? layers[layer].State.Name : "";

    /// <summary>The normalised time of a layer's current state: 1 per clip length, growing until another state begins.</summary>
    public float TimeOf(int layer = 0) => layer < layers.Length ? layers[layer].Time : 0;

    protected internal override void OnEnabled()
    {
        ResetGroundSpeed();
        ApplyPose();
    }

    protected internal override void OnDisabled()
    {
        if (!Object.IsActive)
            Restart();
    }

    // Runs late, so that the feet match the distance moved in this same step.
    protected internal override void OnLateFrame()
    {
        var seconds = controller is { IsUnscaled: true } ? Clock.UnscaledDelta : Clock.Delta;
        MeasureGroundSpeed(seconds);
        foreach (var layer in layers)
            layer.Advance(seconds, Speed);
        ApplyPose();
    }

    private void Restart() => layers = controller == null ? [] : [.. controller.Layers.Select(l => new LayerPlayer(l, this))];

    private (LayerPlayer Player, AnimatorState State)? Find(string state, int layer)
    {
        for (var i = 0; i < layers.Length; i++)
        {
            if ((layer == AnyLayer || layer == i) && layers[i].Layer.Find(state) is { } found)
                return (layers[i], found);
        }

        if (controller != null && unknownStates.Add(state))
            EngineLog.Warning($"{this} has no state \"{state}\".");
        return null;
    }

    private void ApplyPose()
    {
        if (layers.Length == 0 || !Object.IsActive)
            return;
        rig ??= new Rig(this);
        rig.Begin();
        foreach (var layer in layers)
            layer.Pose(rig);
        rig.Apply();
    }
}
