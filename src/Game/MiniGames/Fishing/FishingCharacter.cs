/// <summary>The angler.</summary>
public sealed class FishingCharacter : SeaGameCharacter
{
    public const string IdleState = "Fishing Idle";
    public const string CastState = "Fishing Cast";

    /// <summary>The share of the cast clip that is the wind-up; the rest is the throw.</summary>
    public const float WindUp = 0.36f;

    /// <summary>Throws, from as far as the wind-up has come.</summary>
    public void CastLine(Action<float> progress, Action completion) =>
        PlayWatched(CastState, anim!.StateOf() == CastState ? anim.TimeOf() : 0, progress, completion);

    public override void Idle() => anim?.Play(IdleState);

    /// <summary>Holds the cast still at a normalised time.</summary>
    public void PlayPartialCast(float time)
    {
        anim!.Speed = 0;
        anim.Play(CastState, time, layer: 0);
    }

    protected override void OnClipEnded() => Idle();
}
