using System.Numerics;

namespace Driftrow.Engine.Animation;

/// <summary>
/// Plays the states of a controller on the named descendants of its object. Deactivating the object resets the states but keeps the
/// parameters.
/// </summary>
public sealed class Animator : Component
{
    /// <summary>Pass as the layer to search all layers for the state.</summary>
    public const int AnyLayer = -1;

    /// <summary>A longer move within one step counts as a teleport.</summary>
    private const float TeleportDistance = 1.5f;

    /// <summary>Set by game code and tested by transitions.</summary>
    private readonly Dictionary<string, double> parameters = new(StringComparer.Ordinal);

    private readonly HashSet<string> unknownStates = [];
    private AnimatorController? controller;
    private LayerPlayer[] layers = [];
    private Rig? rig;
    private Vector3? lastPosition;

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

    /// <summary>Overrides the ground speed for a model that walks on the spot; null measures the actual movement.</summary>
    public float? SimulatedGroundSpeed { get; set; }

    /// <summary>The model's horizontal speed, in model units per second.</summary>
    public float GroundSpeed { get; private set; }

    /// <summary>The horizontal distance moved in this step, in model units, for clips that are driven by distance.</summary>
    internal float GroundDistance { get; private set; }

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

    public void SetInt(string parameter, int value) => parameters[parameter] = value;

    public void SetFloat(string parameter, float value) => parameters[parameter] = value;

    public void SetBool(string parameter, bool value) => parameters[parameter] = value ? 1 : 0;

    /// <summary>Fires a trigger: it stays set until a transition has used it.</summary>
    public void SetTrigger(string trigger) => parameters[trigger] = 1;

    public void ResetTrigger(string trigger) => parameters[trigger] = 0;

    internal bool AreConditionsMet(Condition[] conditions)
    {
        foreach (var condition in conditions)
        {
            if (!condition.IsMet(parameters.GetValueOrDefault(condition.Parameter)))
                return false;
        }

        return true;
    }

    internal void ConsumeTriggers(Condition[] conditions)
    {
        foreach (var condition in conditions)
        {
            if (condition.Comparison == Comparison.Fired)
                ResetTrigger(condition.Parameter);
        }
    }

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

    private void Restart() => layers = controller == null ? [] : [.. controller.Layers.Select(l => new LayerPlayer(l, this))];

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

    private void ResetGroundSpeed()
    {
        lastPosition = null;
        GroundSpeed = SimulatedGroundSpeed ?? 0;
    }

    private void MeasureGroundSpeed(float seconds)
    {
        if (seconds <= 0)
        {
            GroundDistance = 0;
            return;
        }

        GroundDistance = SimulatedGroundSpeed * seconds ?? MeasureDistanceMoved();
        // Smoothed, since agents and colliders may move unevenly.
        GroundSpeed += ((GroundDistance / seconds) - GroundSpeed) * 0.4f;
    }

    private float MeasureDistanceMoved()
    {
        var position = Transform.Position;
        var displacement = position - (lastPosition ?? position);
        lastPosition = position;
        var scale = MathF.Max(Transform.Scale.Y, 0.01f);
        var length = new Vector2(displacement.X, displacement.Z).Length();
        return length > TeleportDistance ? 0 : length / scale;
    }
}
