/// <summary>The preview character in the skin shop. It waves when it appears.</summary>
public sealed class DisplayModel : BaseCharacter
{
    private const float WaveTime = 1.7f;
    private const float VictoryTime = 1.8f;

    private float timeLeft;

    public void PlayAnim() => Play("Victory", VictoryTime);

    public void StopAnims() => Play("Idle", 0);

    protected override void OnStarted()
    {
        base.OnStarted();
        if (timeLeft == 0)
            Play("Wave", WaveTime);
    }

    protected override void OnFrame()
    {
        if (timeLeft <= 0)
            return;
        timeLeft -= Clock.Delta;
        if (timeLeft <= 0)
            StopAnims();
    }

    /// <param name="state">
    /// The animator state to play on the current model. A replaced model exists until the end of the frame and is skipped.
    /// </param>
    /// <param name="seconds">Seconds until the character returns to idle; 0 for never.</param>
    private void Play(string state, float seconds)
    {
        timeLeft = seconds;
        Object.GetAllInChildren<Animator>().Find(static animator => animator.Object.IsAlive())?.Play(state);
    }
}
