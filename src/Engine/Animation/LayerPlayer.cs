namespace Driftrow.Engine.Animation;

/// <summary>Plays one layer of an animator: its current state, cross-fade and transitions.</summary>
internal sealed class LayerPlayer(AnimatorLayer layer, Animator animator)
{
    private Playback now = new(layer.States[0]);
    private Playback? before;
    private float fadeLength;
    private float fadeLeft;

    /// <summary>
    /// Incremented whenever a state begins, so that an event that changes the state cancels the old state's remaining events.
    /// </summary>
    private int run;

    public AnimatorLayer Layer => layer;

    public AnimatorState State => now.State;

    /// <summary>Normalised time since the state began: 1 per clip length, not wrapped.</summary>
    public float Time => (float)now.Time;

    /// <param name="state">The state to begin, also when it is playing already.</param>
    /// <param name="time">The normalised time to start at.</param>
    /// <param name="fade">Duration in seconds of the cross-fade from the current state.</param>
    public void Begin(AnimatorState state, float time, float fade)
    {
        before = fade > 0 ? now : null;
        fadeLength = fade;
        fadeLeft = fade;
        now = new Playback(state) { Time = time };
        run++;
    }

    public void Advance(float seconds, float speed)
    {
        fadeLeft -= seconds;
        if (fadeLeft <= 0)
            before = null;
        if (before is { } fading)
        {
            fading.Time += Rounds(fading.State, seconds, speed);
            before = fading;
        }

        var from = now.Time;
        now.Time += Rounds(now.State, seconds, speed);
        if (now.State.Clip.Events.Count > 0)
            CallEvents(from, now.Time);
        now.HasMoved = true;
        FollowTransitions();
    }

    public void Pose(Rig rig)
    {
        var share = before == null ? 1 : 1 - (fadeLeft / fadeLength);
        // Smoothstep hides the start and end of the cross-fade.
        share = share * share * (3 - (2 * share));
        if (before is { } fading)
            Pose(rig, fading, 1 - share);
        Pose(rig, now, share);
    }

    private static void Pose(Rig rig, Playback playback, float weight)
    {
        var clip = playback.State.Clip;
        rig.Weight = weight;
        clip.Pose(rig, (float)(clip.Loops ? playback.Time - Math.Floor(playback.Time) : Math.Clamp(playback.Time, 0, 1)));
        rig.Weight = 1;
    }

    private float Rounds(AnimatorState state, float seconds, float speed) =>
        state.Clip.Stride is { } stride
            ? animator.GroundDistance / stride(animator.GroundSpeed)
            : seconds * speed * state.Speed / state.Clip.Length;

    private void CallEvents(double from, double to)
    {
        var clip = now.State.Clip;
        var running = run;
        var lastRound = clip.Loops ? Math.Floor(to) : 0;
        for (var round = clip.Loops ? Math.Floor(from) : 0; round <= lastRound; round++)
        {
            foreach (var item in clip.Events)
            {
                var at = round + item.Time;
                var isPassed = at <= to && (at > from || (at == from && !now.HasMoved));
                if (isPassed)
                    Raise(item);
                if (run != running)
                    return;
            }
        }
    }

    private void Raise(ClipEvent item) => Guard.Run(item.Call, animator.Object, animator);

    private void FollowTransitions()
    {
        for (var i = 0; i < layer.Transitions.Count; i++)
        {
            var way = layer.Transitions[i];
            var leaves = way.From == null ? now.State.Name != way.To : now.State.Name == way.From;
            if (!leaves || now.Time < way.After || !animator.AreConditionsMet(way.When))
                continue;
            if (layer.Find(way.To) is not { } next)
                continue;
            animator.ConsumeTriggers(way.When);
            Begin(next, 0, way.Fade);
            return;
        }
    }

    private struct Playback(AnimatorState state)
    {
        public readonly AnimatorState State = state;

        /// <summary>Normalised time; a double stays precise when the game runs for weeks.</summary>
        public double Time;
        public bool HasMoved;
    }
}
