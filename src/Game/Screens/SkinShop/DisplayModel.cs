/// <summary>A character on the stage of the shop. It waves when it steps up.</summary>
public sealed class DisplayModel : BaseCharacter
{
    private const float WaveTime = 1.7f;
    private const float JoyTime = 1.8f;

    private float timeLeft;

    public void PlayAnim() => Play("Victory", JoyTime);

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

    /// <param name="state">A state of the model that is worn now. One that was taken off stays until the frame ends.</param>
    /// <param name="seconds">Until the character calms down; 0 for no end.</param>
    private void Play(string state, float seconds)
    {
        timeLeft = seconds;
        Object.GetAllInChildren<Animator>().Find(static moves => moves.Object.IsAlive())?.Play(state);
    }
}
