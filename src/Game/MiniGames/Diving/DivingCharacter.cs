/// <summary>Plays the diver's animations.</summary>
public sealed class DivingCharacter : SeaGameCharacter
{
    public const string DiveState = "Dive";
    public const string TreadWaterState = "Tread Water";

    public void Dive(Action<float> progress, Action completion) => PlayWithCallbacks(DiveState, 0, progress, completion);

    public override void Idle() => anim?.Play("Idle");

    public void TreadWater() => anim?.Play(TreadWaterState);

    /// <summary>
    /// Starts the same state as Dive, but at the given time and without callbacks; like Idle and
    /// TreadWater, it does nothing while anim is null.
    /// </summary>
    public void PlayPartialDive(float time) => anim?.Play(DiveState, time, layer: 0);
}
