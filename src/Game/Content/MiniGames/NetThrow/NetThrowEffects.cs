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

    private NetThrowCharacter thrower = null!;

    // The numbers of pieces whose sounds have been played.
    private int caughtPieces;
    private int countedPieces;

    public Transform Wake { get; set; } = null!;

    protected override void OnCreated() => thrower = Get<NetThrowCharacter>()!;

    protected override void OnEnabled()
    {
        caughtPieces = 0;
        countedPieces = 0;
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
        var hasLanded = thrower.state == State.HAULING || thrower.thrown;
        if (!hasLanded)
            return;

        var lifted = Motion.Ease(Vector3.Distance(net.Transform.Position, Transform.Position), LiftStart, LiftEnd);
        var lift = net.model.Parent!;
        lift.LocalPosition = Vector3.UnitY * (lifted * LiftedHeight);
        lift.LocalScale = new Vector3(float.Lerp(1, LiftedSize, lifted));
        PlayCatchSounds(net);
        foreach (var (index, caught) in net.rewards.Index().Where(static caught => caught.Item.gObject.IsAlive()))
        {
            if (caught.IsBeingCounted)
                Rise(caught.gObject.Transform);
            else
                Gather(caught.gObject.Transform, index, lift);
        }
    }

    /// <summary>Returns the position of a caught piece, on a spiral that fills the bottom of the net in layers.</summary>
    private static Vector3 PositionInNet(int index)
    {
        const int PerLayer = 16;
        const float GoldenAngle = 137.5f;
        var layer = MathF.Min(3, index / PerLayer);
        var radius = (1.3f - (0.25f * layer)) * MathF.Sqrt(((index % PerLayer) + 0.5f) / PerLayer);
        return Vector3.Transform(new Vector3(0, -NetModels.Depth + (0.2f * layer), radius), Angles.Yaw(index * GoldenAngle));
    }

    /// <summary>Moves a caught piece towards its position in the net.</summary>
    private static void Gather(Transform piece, int index, Transform lift)
    {
        var target = lift.LocalPosition + (PositionInNet(index) * lift.LocalScale);
        piece.LocalPosition = Vector3.Lerp(piece.LocalPosition, target, Math.Min(1, Clock.Delta * 10));
        piece.LocalScale = lift.LocalScale * 0.85f;
    }

    /// <summary>Moves a piece that is being counted up in a spiral, out of the way of the next one.</summary>
    private static void Rise(Transform piece)
    {
        piece.LocalRotation *= Angles.Yaw(400 * Clock.Delta);
        piece.Position += ((Vector3.UnitY * 1.6f) + (piece.Forward * 2.5f)) * Clock.Delta;
    }

    private void PlaySplash()
    {
        FXManager.MakeWaterSplash(Wake.Position);
        SoundManager.PlayClip("splash");
    }

    private void PlayCatchSounds(FishingNet net)
    {
        if (caughtPieces < net.rewards.Count)
            SoundManager.PlayClip($"catch-{1 + (caughtPieces % 3)}");
        if (countedPieces < net.CountedPieces)
            SoundManager.PlaySound(SoundManager.SoundEventType.COIN_COUNT);
        caughtPieces = net.rewards.Count;
        countedPieces = net.CountedPieces;
    }

    private void PlayVictoryAnimation()
    {
        thrower.anim.Play("Free", layer: 1);
        if (thrower.net.rewards.Count > 0)
            thrower.anim.Play(AnimalStates.Victory);
    }
}
