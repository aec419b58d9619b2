using Driftrow.Content.Models.Animals;
using Driftrow.Content.Scenes;
using static NetThrowCharacter;

namespace Driftrow.Content.MiniGames.NetThrow;

/// <summary>
/// The effects of the haul: the wake follows the net, the catch gathers inside it, and net and catch are lifted onto the float.
/// </summary>
internal sealed class NetThrowEffects : Component
{
    /// <summary>The distances from the thrower between which the net is lifted out of the sea.</summary>
    private const float LiftStart = 4.6f,
        LiftEnd = 2.6f;

    private const float LiftedSize = 0.55f;
    private const float LiftedHeight = 0.2f;

    /// <summary>The position last assigned to each caught piece. A piece that is elsewhere has been moved by the payout count.</summary>
    private readonly List<Vector3> assignedPositions = [];

    private NetThrowCharacter thrower = null!;
    private int piecesLeft;

    public Transform Wake { get; set; } = null!;

    protected override void OnCreated() => thrower = Get<NetThrowCharacter>()!;

    protected override void OnEnabled()
    {
        assignedPositions.Clear();
        piecesLeft = 0;
        onNetLand.Add(PlaySplash);
        OnBeginCount.Add(PlayVictoryAnimation);
    }

    protected override void OnDisabled()
    {
        onNetLand.Remove(PlaySplash);
        OnBeginCount.Remove(PlayVictoryAnimation);
    }

    protected override void OnFrame()
    {
        var net = thrower.net;
        Wake.Position = net.Transform.Position with { Y = Sea.Level + 0.08f };
        if (thrower.state != State.HAULING && !thrower.thrown)
            return;

        var lifted = Motion.Ease(Vector3.Distance(net.Transform.Position, Transform.Position), LiftStart, LiftEnd);
        var lift = net.model.Parent!;
        lift.LocalPosition = Vector3.UnitY * (lifted * LiftedHeight);
        lift.LocalScale = new Vector3(float.Lerp(1, LiftedSize, lifted));
        Gather(net, lift);
    }

    /// <summary>Returns the position of a caught piece, on a spiral that fills the bottom of the net in layers.</summary>
    private static Vector3 PositionInNet(int index)
    {
        const int PerLayer = 16;
        var layer = MathF.Min(3, index / PerLayer);
        var radius = (1.3f - (0.25f * layer)) * MathF.Sqrt(((index % PerLayer) + 0.5f) / PerLayer);
        return Vector3.Transform(new Vector3(0, -NetModels.Depth + (0.2f * layer), radius), Angles.Yaw(index * 137.5f));
    }

    private void PlaySplash()
    {
        FXManager.MakeWaterSplash(Wake.Position);
        SoundManager.PlayClip("splash");
    }

    private void PlayVictoryAnimation()
    {
        thrower.anim.Play("Free", layer: 1);
        if (thrower.net.rewards.Count > 0)
            thrower.anim.Play(AnimalStates.Victory);
    }

    private void Gather(FishingNet net, Transform lift)
    {
        if (assignedPositions.Count < net.rewards.Count)
            SoundManager.PlayClip($"catch-{1 + (assignedPositions.Count % 3)}");
        var left = 0;
        foreach (var (index, reward) in net.rewards.Index().Where(static caught => caught.Item.gObject.IsAlive()))
        {
            left++;
            var piece = reward.gObject.Transform;
            if (index == assignedPositions.Count)
                assignedPositions.Add(piece.LocalPosition);
            if (piece.LocalPosition != assignedPositions[index])
            {
                Rise(piece);
                continue;
            }

            var target = lift.LocalPosition + (PositionInNet(index) * lift.LocalScale);
            assignedPositions[index] = Vector3.Lerp(piece.LocalPosition, target, Math.Min(1, Clock.Delta * 10));
            piece.LocalPosition = assignedPositions[index];
            piece.LocalScale = lift.LocalScale * 0.85f;
        }

        if (left < piecesLeft)
            SoundManager.PlaySound(SoundManager.SoundEventType.COIN_COUNT);
        piecesLeft = left;
    }

    /// <summary>Moves a piece that is being counted up in a spiral, out of the way of the next one.</summary>
    private static void Rise(Transform piece)
    {
        piece.LocalRotation *= Angles.Yaw(400 * Clock.Delta);
        piece.Position += ((Vector3.UnitY * 1.6f) + (piece.Forward * 2.5f)) * Clock.Delta;
    }
}
