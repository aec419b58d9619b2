/// <summary>Plays the animations of a preset by name.</summary>
public class GenericAnimation : Component
{
    public Animator animator = null!;
    public AnimationPreset preset = null!;

    /// <summary>Hears the arguments of each play once it has begun.</summary>
    public Action<string, float, bool, Action?, Action?>? onAnimationPlay;
    public Action<string, float>? onAnimationSetTime;

    /// <summary>Runs at the next hit, once.</summary>
    public Action? onAnimationEventHit;

    /// <summary>Runs at the next end, once.</summary>
    public Action? onAnimationEventFinished;

    private bool forcePlaying;
    private CInvoker.CallHandle? lastFinishedCall;
    private Action? onAnimationHit;
    private Action? onAnimationFinished;
    private int plays;

    public AnimationPreset.AnimationData? currentAnimData { get; set; }

    /// <summary>Ends the play without its callbacks; they still come when its time is over, unless another play begins.</summary>
    public virtual void CancelCurrentAnimation()
    {
        currentAnimData?.OnCancel();
        currentAnimData = null;
        forcePlaying = false;
        animator.Speed = 1;
    }

    public virtual void CancelAnimation() => CancelCurrentAnimation();

    /// <summary>Whether an animation is shown; without a name, whether any plays.</summary>
    public virtual bool IsPlayingAnimation(string? type) => string.IsNullOrEmpty(type) ? forcePlaying : currentAnimData?.type == type;

    /// <param name="type">The animation's name.</param>
    /// <param name="speed">Of the movement; the play ends after the length of its clip whatever the speed.</param>
    /// <param name="overrideCurrentForce">Whether a play that runs is ended for this one.</param>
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
        EndAfter(found.clipLength);
        forcePlaying = true;
        onAnimationPlay?.Invoke(type, speed, overrideCurrentForce, onAnimationComplete, onAnimationHit);
    }

    public virtual void PlayAnimation(string type, Action? onAnimationComplete, Action? onAnimationHit) =>
        PlayAnimation(type, 1, true, onAnimationComplete, onAnimationHit);

    /// <summary>Holds an animation at a moment from 0 to 1.</summary>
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

    private void EndAfter(float seconds)
    {
        StopTimer();
        var play = plays;
        lastFinishedCall = CInvoker.InvokeDelayedCancelable(
            () =>
            {
                if (play == plays && this.IsAlive())
                    OnAnimationFinished();
            },
            seconds
        );
    }

    private void StopTimer()
    {
        // A timer made in this very frame can't be cancelled yet; the count tells it that its play is over.
        plays++;
        lastFinishedCall?.Cancel();
        lastFinishedCall = null;
    }
}
