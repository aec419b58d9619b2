using System.Collections;

/// <summary>The base of the diver and the angler: holds the model's animator, and reports a clip's progress to the game.</summary>
public abstract class SeaGameCharacter : Component
{
    private const float FirstReportDelay = 0.1f;

    /// <summary>The model's animator; set by <see cref="MinigameCharacter"/> for each new model.</summary>
    public Animator? anim;
    public Action<float>? progressCallback;
    public Action? completionCallback;

    public abstract void Idle();

    /// <summary>Plays a state from a normalised time, calling back with its progress in every frame and once at its end.</summary>
    protected void PlayWithCallbacks(string state, float from, Action<float> progress, Action completion)
    {
        progressCallback = progress;
        completionCallback = completion;
        anim!.Speed = 1;
        anim.Play(state, from, layer: 0);
        StartRoutine(ReportProgress(anim));
    }

    protected virtual void OnClipEnded() { }

    private IEnumerator ReportProgress(Animator animator)
    {
        yield return Wait.Seconds(FirstReportDelay);
        while (animator.TimeOf() < 1)
        {
            progressCallback?.Invoke(animator.TimeOf());
            yield return null;
        }

        completionCallback?.Invoke();
        OnClipEnded();
    }
}
