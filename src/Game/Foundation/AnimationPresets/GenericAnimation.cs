/// <summary>Plays the animations of a preset by name.</summary>
public class GenericAnimation : Component
{
    public Animator animator = null!;
    public AnimationPreset preset = null!;
    public Action<string, float, bool, Action?, Action?>? onAnimationPlay;
    public Action<string, float>? onAnimationSetTime;
    public Action? onAnimationEventHit;
    public Action? onAnimationEventFinished;

    public AnimationPreset.AnimationData? currentAnimData { get; set; }

    public virtual void CancelCurrentAnimation() { } // TODO

    public virtual void CancelAnimation() => CancelCurrentAnimation();

    public virtual bool IsPlayingAnimation(string? type) => false; // TODO

    public virtual void PlayAnimation(
        string type, float speed = 1, bool overrideCurrentForce = true, Action? onAnimationComplete = null, Action? onAnimationHit = null) { } // TODO

    public virtual void PlayAnimation(string type, Action? onAnimationComplete, Action? onAnimationHit) =>
        PlayAnimation(type, 1, true, onAnimationComplete, onAnimationHit);

    public virtual void SetAnimationTime(string type, float time) { } // TODO

    public virtual void OnAnimationHit() { } // TODO

    public virtual void OnAnimationFinished() { } // TODO
}
