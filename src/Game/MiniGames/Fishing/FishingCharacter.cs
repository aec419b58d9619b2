/// <summary>Plays the angler's animations.</summary>
public sealed class FishingCharacter : SeaGameCharacter
{
    public const string IdleState = "Fishing Idle";
    public const string CastState = "Fishing Cast";

    /// <summary>The fraction of the cast clip that is the wind-up; the rest is the throw.</summary>
    public const float WindUp = 0.36f;

    /// <summary>Plays the cast clip, continuing from the current point of the wind-up.</summary>
    public void CastLine(Action<float> progress, Action completion) =>
        PlayWithCallbacks(CastState, anim!.StateOf() == CastState ? anim.TimeOf() : 0, progress, completion);

    public override void Idle() => anim?.Play(IdleState);

    /// <summary>Freezes the cast clip at a normalised time.</summary>
    public void PlayPartialCast(float time)
    {
        anim!.Speed = 0;
        anim.Play(CastState, time, layer: 0);
    }

    protected override void OnClipEnded() => Idle();
}
