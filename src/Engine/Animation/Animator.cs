namespace Driftrow.Engine.Animation;

/// <summary>
/// Plays the states of a controller on the named parts below its object. It begins again when its object is switched off
/// and on; parameters stay.
/// </summary>
public sealed partial class Animator : Component
{
    /// <summary>For a state in whichever layer holds it.</summary>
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
            ShowPose();
        }
    }

    /// <summary>1 plays as made, 0 holds still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>
    /// Plays a state. Without a time, one that is already playing goes on; with one, from 0 to 1, it starts there anew.
    /// The pose is taken at once. A state that no layer holds changes nothing.
    /// </summary>
    public void Play(string state, float? at = null, int layer = AnyLayer)
    {
        if (Find(state, layer) is not var (player, found))
            return;
        if (at == null && player.State == found)
            return;
        player.Begin(found, at ?? 0, at == null && Speed > 0 ? found.FadeIn : 0);
        ShowPose();
    }

    /// <summary>Lets the present state give way to another within a part of its own length.</summary>
    public void CrossFade(string state, float duration, int layer = AnyLayer)
    {
        if (Find(state, layer) is not var (player, found) || player.State == found)
            return;
        player.Begin(found, 0, duration * player.State.Clip.Length);
    }

    /// <summary>The name of the state a layer is in; empty when there is no such layer.</summary>
    public string StateOf(int layer = 0) => layer < layers.Length ? layers[layer].State.Name : "";

    /// <summary>Rounds of the present state's clip since its start; it runs on past 1 until another state begins.</summary>
    public float TimeOf(int layer = 0) => layer < layers.Length ? layers[layer].Time : 0;

    protected internal override void OnEnabled()
    {
        ForgetGround();
        ShowPose();
    }

    protected internal override void OnDisabled()
    {
        if (!Object.IsActive)
            Restart();
    }

    // Late, so that feet follow the way that was gone in this very step.
    protected internal override void OnLateFrame()
    {
        var seconds = controller is { IsUnscaled: true } ? Clock.UnscaledDelta : Clock.Delta;
        MeasureGround(seconds);
        foreach (var layer in layers)
            layer.Advance(seconds, Speed);
        ShowPose();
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

    private void ShowPose()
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
