/// <summary>Plays the animations of a preset by name.</summary>
public class GenericAnimation : Component
{
    public Animator animator = null!;
    public AnimationPreset preset = null!;

    /// <summary>Called with the arguments of <c>PlayAnimation</c> after an animation has started.</summary>
    public Action<string, float, bool, Action?, Action?>? onAnimationPlay;
    public Action<string, float>? onAnimationSetTime;

    /// <summary>Called once, at the next hit event.</summary>
    public Action? onAnimationEventHit;

    /// <summary>Called once, when the next animation finishes.</summary>
    public Action? onAnimationEventFinished;

    private bool forcePlaying;
    private CInvoker.CallHandle? lastFinishedCall;
    private Action? onAnimationHit;
    private Action? onAnimationFinished;
    private int playbackId;

    public AnimationPreset.AnimationData? currentAnimData { get; set; }

    /// <summary>
    /// Stops the animation without calling its callbacks. They still run when the clip length has elapsed, unless another animation starts.
    /// </summary>
    public virtual void CancelCurrentAnimation()
    {
        currentAnimData?.OnCancel();
        currentAnimData = null;
        forcePlaying = false;
        animator.Speed = 1;
    }

    public virtual void CancelAnimation() => CancelCurrentAnimation();

    /// <summary>Whether the named animation is the current one; without a name, whether any animation is playing.</summary>
    public virtual bool IsPlayingAnimation(string? type) => string.IsNullOrEmpty(type) ? forcePlaying : currentAnimData?.type == type;

    /// <param name="type">The animation's name.</param>
    /// <param name="speed">Playback speed. The animation finishes after its clip length regardless of the speed.</param>
    /// <param name="overrideCurrentForce">Whether to interrupt an animation that is already playing.</param>
    public virtual void PlayAnimation(
        string type,
        float speed = 1,
        bool overrideCurrentForce = true,
        Action? onAnimationComplete = null,
        Action? onAnimationHit = null
    )
    {
        if ((!overrideCurrentForce && forcePlaying) || Find(type) is not { } found)
            return;
        if (currentAnimData != null)
            OnAnimationFinished();
        this.onAnimationHit = onAnimationHit;
        onAnimationFinished = onAnimationComplete;
        Show(found, speed, 0);
        FinishAfter(found.clipLength);
        forcePlaying = true;
        onAnimationPlay?.Invoke(type, speed, overrideCurrentForce, onAnimationComplete, onAnimationHit);
    }

    public virtual void PlayAnimation(string type, Action? onAnimationComplete, Action? onAnimationHit) =>
        PlayAnimation(type, 1, true, onAnimationComplete, onAnimationHit);

    /// <summary>Freezes an animation at a normalized time from 0 to 1.</summary>
    public virtual void SetAnimationTime(string type, float time)
    {
        if (Find(type) is not { } found)
            return;
        Show(found, 0, time);
        onAnimationSetTime?.Invoke(type, time);
    }

    public virtual void OnAnimationHit()
    {
        Callback.RunOnce(ref onAnimationHit);
        Callback.RunOnce(ref onAnimationEventHit);
    }

    public virtual void OnAnimationFinished()
    {
        StopTimer();
        OnAnimationHit();
        CancelAnimation();
        Callback.RunOnce(ref onAnimationFinished);
        Callback.RunOnce(ref onAnimationEventFinished);
    }

    private AnimationPreset.AnimationData? Find(string type)
    {
        var found = preset.animations.Find(item => item.type == type);
        if (found == null)
            EngineLog.Warning($"{this} has no animation \"{type}\".");
        return found;
    }

    private void Show(AnimationPreset.AnimationData found, float speed, float time)
    {
        currentAnimData = found;
        found.OnPlay();
        animator.Speed = speed;
        animator.Play(found.sequenceName, at: time);
    }

    private void FinishAfter(float seconds)
    {
        StopTimer();
        var id = playbackId;
        lastFinishedCall = CInvoker.InvokeDelayedCancelable(
            () =>
            {
                if (id == playbackId && this.IsAlive())
                    OnAnimationFinished();
            },
            seconds
        );
    }

    private void StopTimer()
    {
        // A timer created in this frame can't be cancelled yet; the counter lets its callback detect that it is stale.
        playbackId++;
        lastFinishedCall?.Cancel();
        lastFinishedCall = null;
    }
}
