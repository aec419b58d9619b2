/*
 * Turns the course of the fight into feedback: hits and the win arrive through subscriptions to
 * the SharkGame made on creation, and bites through a call from the munch clip. The screen follows
 * this component's enabled state, and calls to it are skipped while there is no instance.
 */
namespace Driftrow.Content.MiniGames.SharkFight;

/// <summary>Adds the screen, sounds, splinters and flinches to a <see cref="SharkGame"/>. Attached to the shark's model.</summary>
internal sealed class SharkFightEffects : Component
{
    private const float SecondsToSplash = 1;

    public SharkGame Game { get; set; } = null!;

    public Particles Splinters { get; set; } = null!;

    private static UISharkGame? Screen => UISharkGame.instance;

    /// <summary>Called by the clip when the jaws shut.</summary>
    public void OnBite() => Splinters.Emit(9);

    protected override void OnCreated()
    {
        Game.onHit.Add(OnHit);
        Game.onWin.Add(OnWin);
    }

    protected override void OnEnabled()
    {
        Screen?.Show();
        Screen?.ShowSharkHealth(true);
    }

    protected override void OnDisabled()
    {
        // Clears the praise before hiding, so that it isn't still up when the screen is next
        // shown.
        Screen?.ShowGoodJob(false);
        Screen?.Hide();
    }

    private void OnHit()
    {
        // Starting at 0 restarts a flinch that is still running, so quick hits each show.
        Game.sharkAnimator.Play(SharkFightStates.Flinch, at: 0);
        SoundManager.PlaySound(SoundManager.SoundEventType.HIT_SHARK);
    }

    private void OnWin()
    {
        Screen?.ShowSharkHealth(false);
        Screen?.ShowGoodJob(true);
        SoundManager.PlayClip("win");
        this.After(
            SecondsToSplash,
            () =>
            {
                FXManager.MakeWaterSplash(Transform.Position + (Transform.Right * 1.5f));
                SoundManager.PlaySound(SoundManager.SoundEventType.SHARK_POOF);
            }
        );
    }
}
