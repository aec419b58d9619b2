namespace Driftrow.Engine.Animation;

/// <summary>What one layer of an animator is playing.</summary>
internal sealed class LayerPlayer(AnimatorLayer layer, Animator animator)
{
    private Playback now = new(layer.States[0]);
    private Playback? before;
    private float fadeLength;
    private float fadeLeft;

    /// <summary>Tells a run from a later one, so that a call that starts another state ends the calls of this one.</summary>
    private int run;

    public AnimatorLayer Layer => layer;

    public AnimatorState State => now.State;

    /// <summary>Rounds of the clip since its start: 1 at its first end, and on from there.</summary>
    public float Time => (float)now.Time;

    /// <param name="state">The state to begin, also when it is playing already.</param>
    /// <param name="time">Where in the clip it begins.</param>
    /// <param name="fade">Seconds in which the present one gives way.</param>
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
        // A movement that eases in and out hides the moment of the change.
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

        /// <summary>Fine enough for a game that is left running for weeks.</summary>
        public double Time;
        public bool HasMoved;
    }
}
