/*
 * Shows an idle thought every 20 to 40 real seconds from the list that fits the quest's state, and
 * plays the departure once the reward is collected. SayGoodbye speaks, then frees the player and
 * starts WalkAway, whose finished movement calls JumpAway, which deactivates the character. Each
 * stage starts in the callback of the one before, and a missing target ends the chain there.
 */
using System.Collections;

// The character's idle thoughts, and its departure after the quest.
public sealed partial class QuestCharacter
{
    private const float WalkTime = 1;
    private const float JumpTime = 0.5f;
    private const float JumpHeight = 5;

    /// <summary>
    /// A quest at its target but still active, such as 10 of 10 before it is turned in, gets an
    /// empty list.
    /// </summary>
    private List<string> IdleThoughts =>
        (quest.active, quest.completed) switch
        {
            (false, true) => randomThoughtsAfterCompleted,
            (false, false) => randomThoughtsBeforeAssigned,
            (true, false) => randomThoughtsWhileAssigned,
            _ => [],
        };

    private IEnumerator ShowIdleThoughts()
    {
        while (true)
        {
            yield return Wait.RealSeconds(Chance.Next(20, 40));
            if (IdleThoughts.RandomItem() is { } thought)
                thoughts?.Show(thought, force: false, LineTime, CharacterDialog.DialogType.THOUGHT);
        }
    }

    private void SayGoodbye() =>
        Say(
            dialogAfterReward,
            () =>
            {
                Player.instance?.SetFrozen(false);
                ShowPlayerThoughts(playerDialogAfterReward);
                if (walkTarget.OrNull() is { } target)
                    WalkAway(target.Transform);
            }
        );

    private void WalkAway(Transform target)
    {
        animation?.SetAnimationSpeed(CharacterAnimation.Type.MOVING, 1);
        animation?.SetAnimation(CharacterAnimation.Type.MOVING, isBase: true);
        SimpleAnimation.AnimateLinear(WalkTime, _ => LookAt(target.Position));
        SimpleAnimation.AnimatePosition(WalkTime, Transform, target.Position, JumpAway);
    }

    private void JumpAway()
    {
        if (jumpTaget.OrNull() is not { } target)
            return;
        // The position is read when the delay ends, so the splash appears where the jump has taken
        // the character.
        this.After(JumpTime, () => FXManager.MakeWaterSplash(Transform.Position));
        LookAt(target.Transform.Position);
        animation?.ForcePlayHitAnimation(CharacterAnimation.Type.BOUNCE, 1, overrideCurrentForce: true);
        SimpleAnimation.AnimatePositionHeightCurve(
            JumpTime,
            Transform,
            target.Transform.Position,
            JumpHeight,
            () => Object.SetActive(false)
        );
    }
}
