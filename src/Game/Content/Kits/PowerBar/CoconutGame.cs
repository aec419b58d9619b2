/*
 * Turns the power bar's taps into action on the raft. OnLateFrame compares the bar's list of
 * multipliers with the number already handled and starts Chop for the next one, which swings the
 * axe and drops coconuts. When the bar completes, ShowResult waits, celebrates and swaps the bar
 * for the result dialog. Restart undoes this for a new round.
 */
using System.Collections;
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.Kits.PowerBar;

/// <summary>Responds to each tap on the power bar: shows the rating, swings the axe and drops as many coconuts as the multiplier.</summary>
internal sealed class CoconutGame : Component
{
    private readonly List<SceneObject> coconuts = [];
    /// <summary>
    /// Also the index of the next multiplier to handle.
    /// </summary>
    private int handledTaps;

    public UIPowerBarCircle Bar { get; set; } = null!;

    public Animator Sailor { get; set; } = null!;

    public Transform Palm { get; set; } = null!;

    public Label Rating { get; set; } = null!;

    public Label TapsLeft { get; set; } = null!;

    public Label MeanLabel { get; set; } = null!;

    public SceneObject Result { get; set; } = null!;

    /// <summary>
    /// Reactivates the bar that ShowResult hid. With handledTaps at 0 the multipliers are read from
    /// the start, so the bar's list has to be empty again for the new round.
    /// </summary>
    public void Restart()
    {
        coconuts.ForEach(Engine.Scenes.Destroy);
        coconuts.Clear();
        Result.SetActive(false);
        Sailor.Play(AnimalStates.Idle);
        handledTaps = 0;
        Rating.Text = "";
        Bar.Object.SetActive(true);
    }

    /// <summary>
    /// Bar must be set before this runs.
    /// </summary>
    protected override void OnCreated() => Bar.onComplete.Add(mean => StartRoutine(ShowResult(mean)));

    protected override void OnLateFrame()
    {
        TapsLeft.Text = $"{Bar.clickNumber} left";
        // Handles one tap per frame; further taps wait for the next frames.
        if (handledTaps >= Bar.clickedMultipliers.Count)
            return;

        Rating.Text = Bar.GetPowerText();
        // The label stays enabled, so PopIn must be restarted by hand to play again.
        Rating.Get<PopIn>()!.Restart();
        StartRoutine(Chop((int)Bar.clickedMultipliers[handledTaps++]));
    }

    private IEnumerator Chop(int count)
    {
        // Remembers which tap this is. If another tap is handled within the 0.45 seconds below,
        // the numbers differ and this routine leaves the newer swing alone.
        var tapNumber = handledTaps;
        Sailor.Play(AnimalStates.Chop, at: 0.42f);
        SoundManager.PlayClip("chop-tree-1");
        FXManager.MakeHarvestParticle(Palm.Position + Vector3.UnitY);
        // The sway grows with the multiplier, up to 11 degrees for 5, and fades to zero so that
        // the palm ends upright.
        SimpleAnimation.AnimateLinear(
            0.6f,
            time => Palm.LocalAngles = new Vector3(0, 0, -2.2f * count * (1 - time) * MathF.Sin(time * 16))
        );
        for (var i = 0; i < count; i++)
            DropCoconut();

        yield return Wait.Seconds(0.45f);
        if (tapNumber == handledTaps)
            Sailor.Play(AnimalStates.Idle);
    }

    private void DropCoconut()
    {
        // Uses the palm's local position, so the palm must share this object as its parent.
        var coconut = Props.Model("Coconut", Crops.Coconut, Transform, Palm.LocalPosition + new Vector3(0, 3.2f, 0));
        coconut.Transform.LocalScale = new Vector3(1.3f);
        coconuts.Add(coconut);
        var ground = new Vector3(Chance.Range(-3, 3), 0, Chance.Range(-1.6f, -0.9f));
        SimpleAnimation.AnimatePositionHeightCurve(
            Chance.Range(0.45f, 0.7f),
            coconut.Transform,
            ground,
            1.8f,
            static () => SoundManager.PlayClip("thud")
        );
    }

    private IEnumerator ShowResult(float mean)
    {
        // Longer than the swing (0.45) and the slowest fall (0.7), so the last coconuts can land
        // first.
        yield return Wait.Seconds(0.9f);
        Sailor.Play(AnimalStates.Victory);
        KitScene.Celebrate(Palm.Position + (Vector3.UnitY * 3));
        MeanLabel.Text = $"x{mean:0.0}";
        Rating.Text = "";
        Bar.Object.SetActive(false);
        Result.SetActive(true);
    }
}
