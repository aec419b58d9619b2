namespace Driftrow.Engine.Animation;

/// <summary>Plays one layer of an animator: its current state, cross-fade and transitions.</summary>
internal sealed class LayerPlayer(AnimatorLayer layer, Animator animator)
{
    private Playback current = new(layer.States[0]);
    private Playback? previous;
    private float fadeLength;
    private float fadeLeft;

    /// <summary>
    /// Incremented whenever a state begins, so that an event that changes the state cancels the old state's remaining events.
    /// </summary>
    private int playbackId;

    public AnimatorLayer Layer => layer;

    public AnimatorState State => current.State;

    /// <summary>Normalised time since the state began: 1 per clip length, not wrapped.</summary>
    public float Time => (float)current.Time;

    /// <param name="state">The state to begin, also when it is playing already.</param>
    /// <param name="time">The normalised time to start at.</param>
    /// <param name="fade">Duration in seconds of the cross-fade from the current state.</param>
    public void Begin(AnimatorState state, float time, float fade)
    {
        previous = fade > 0 ? current : null;
        fadeLength = fade;
        fadeLeft = fade;
        current = new Playback(state) { Time = time };
        playbackId++;
    }

    public void Advance(float seconds, float speed)
    {
        fadeLeft -= seconds;
        if (fadeLeft <= 0)
            previous = null;
        if (previous is { } fading)
        {
            fading.Time += CyclesAdvanced(fading.State, seconds, speed);
            previous = fading;
        }

        var from = current.Time;
        current.Time += CyclesAdvanced(current.State, seconds, speed);
        if (current.State.Clip.Events.Count > 0)
            RaiseEvents(from, current.Time);
        current.HasAdvanced = true;
        FollowTransitions();
    }

    public void Pose(Rig rig)
    {
        var weight = previous == null ? 1 : 1 - (fadeLeft / fadeLength);
        // Smoothstep hides the start and end of the cross-fade.
        weight = weight * weight * (3 - (2 * weight));
        if (previous is { } fading)
            Pose(rig, fading, 1 - weight);
        Pose(rig, current, weight);
    }

    private static void Pose(Rig rig, Playback playback, float weight)
    {
        var clip = playback.State.Clip;
        rig.Weight = weight;
        clip.Pose(rig, (float)(clip.Loops ? playback.Time - Math.Floor(playback.Time) : Math.Clamp(playback.Time, 0, 1)));
        rig.Weight = 1;
    }

    private float CyclesAdvanced(AnimatorState state, float seconds, float speed) =>
        state.Clip.Stride is { } stride
            ? animator.GroundDistance / stride(animator.GroundSpeed)
            : seconds * speed * state.Speed / state.Clip.Length;

    private void RaiseEvents(double from, double to)
    {
        var clip = current.State.Clip;
        var startedPlaybackId = playbackId;
        var lastCycle = clip.Loops ? Math.Floor(to) : 0;
        for (var cycle = clip.Loops ? Math.Floor(from) : 0; cycle <= lastCycle; cycle++)
        {
            foreach (var item in clip.Events)
            {
                var at = cycle + item.Time;
                var isPassed = at <= to && (at > from || (at == from && !current.HasAdvanced));
                if (isPassed)
                    Raise(item);
                if (playbackId != startedPlaybackId)
                    return;
            }
        }
    }

    private void Raise(ClipEvent item) => Guard.Run(item.Call, animator.Object, animator);

    private void FollowTransitions()
    {
        for (var i = 0; i < layer.Transitions.Count; i++)
        {
            var transition = layer.Transitions[i];
            var leaves = transition.From == null ? current.State.Name != transition.To : current.State.Name == transition.From;
            if (!leaves || current.Time < transition.After || !animator.AreConditionsMet(transition.When))
                continue;
            if (layer.Find(transition.To) is not { } next)
                continue;
            animator.ConsumeTriggers(transition.When);
            Begin(next, 0, transition.Fade);
            return;
        }
    }

    private struct Playback(AnimatorState state)
    {
        public readonly AnimatorState State = state;

        /// <summary>Normalised time; a double stays precise when the game runs for weeks.</summary>
        public double Time;
        public bool HasAdvanced;
    }
}
