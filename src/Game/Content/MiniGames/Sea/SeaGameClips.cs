using Driftrow.Content.Models.Animals;
using static Driftrow.Content.Models.Animals.Motion;

namespace Driftrow.Content.MiniGames;

/// <summary>The animation clips of the angler and the diver.</summary>
internal static class SeaGameClips
{
    /// <summary>The height of an animal's centre, about which it rotates in the air and under water.</summary>
    private const float CenterHeight = 0.95f;

    /// <summary>How deep the feet hang while treading water.</summary>
    private const float TreadingDepth = 0.72f;

    private const float RodArmAngle = 60;

    public static IEnumerable<AnimatorState> States =>
        [
            new(FishingCharacter.IdleState, new Clip(2.4f, FishingIdle, loops: true)),
            new(FishingCharacter.CastState, new Clip(1.5f, Cast)),
            new(DivingCharacter.DiveState, new Clip(1.1f, Dive).Call<Diver>(0.8f, static diver => diver.OnSplash())),
            new(DivingCharacter.TreadWaterState, new Clip(1.3f, TreadWater, loops: true)),
        ];

    private static void FishingIdle(Rig rig, float time)
    {
        rig[PartNames.Body].Squash(1 + (0.015f * Wave(time)));
        rig[PartNames.Head].Rotate(2 * Wave(time), 0, 3 * Wave(time + 0.25f));
        Hold(rig, RodArmAngle, 35 + (4 * Wave(time)), Angles.ToRotation(1.2f * Wave(time), 0, 0));
    }

    private static void Cast(Rig rig, float time)
    {
        var back = Ease(time, 0, FishingCharacter.WindUp) - Ease(time, FishingCharacter.WindUp, 0.52f);
        var forth = Ease(time, 0.4f, 0.56f) - (0.45f * Ease(time, 0.6f, 1));
        rig[PartNames.Body]
            .Rotate((16 * forth) - (16 * back), (18 * back) - (10 * forth), 0)
            .Squash(1 - (0.08f * back) + (0.05f * Bump(time, 0.38f, 0.6f)));
        rig[PartNames.Head].Rotate((10 * back) - (12 * forth), -14 * back, 0);
        Hop(rig, 0.25f * Bump(time, 0.4f, 0.62f));
        Hold(
            rig,
            RodArmAngle + (85 * back) + (15 * forth),
            35 + (45 * back) - (50 * forth),
            Angles.ToRotation((36 * forth) - (48 * back), 0, -10 * back)
        );
    }

    /// <summary>
    /// The dive: a leap with half a somersault and half a twist. It ends head down, facing the camera, with the feet kicking.
    /// </summary>
    private static void Dive(Rig rig, float time)
    {
        var rotation = Angles.ToRotation(180 * Ease(time, 0.12f, 0.8f), 0, 0) * Angles.Yaw(180 * Ease(time, 0.5f, 1));
        var lift = (1.1f * Bump(time, 0.02f, 0.86f)) + (CenterHeight * (1 - Ease(time, 0.6f, 1)));
        var position = new Vector3(0, lift, 0) - Vector3.Transform(new Vector3(0, CenterHeight, 0), rotation);
        Turn(rig.Self.Move(position.X, position.Y, position.Z), rotation);

        var stretched = Ease(time, 0, 0.3f);
        var kick = Wave((float)(Clock.Time * 2.6 % 1)) * Ease(time, 0.8f, 1);
        rig[PartNames.Body].Rotate(0, 7 * kick, 0).Squash(1 + (0.1f * stretched) - (0.2f * Bump(time, 0, 0.16f)));
        rig[PartNames.Head].Rotate(14 * stretched, -5 * kick, 0);
        rig[PartNames.FootRight].Move(0, 0.16f * stretched, 0.2f * kick).Rotate((65 * stretched) - (25 * kick), 0, 0);
        rig[PartNames.FootLeft].Move(0, 0.16f * stretched, -0.2f * kick).Rotate((65 * stretched) + (25 * kick), 0, 0);
        Hold(
            rig,
            160 * stretched,
            (140 * stretched) + (25 * kick),
            Angles.ToRotation(0, -7 * kick, 22 * stretched) * Quaternion.Inverse(SeaGameTools.SpearMount)
        );
    }

    /// <summary>Keeps the diver at the waterline, at whatever height the dive ended, with the spear raised.</summary>
    private static void TreadWater(Rig rig, float time)
    {
        var height = rig.Self.Object!.Transform.Parent?.Position.Y ?? 0;
        rig.Self.Move(0, Math.Clamp(Scenes.Sea.Level - TreadingDepth - height, -0.7f, 0.7f) + (0.07f * Wave(time)));
        rig[PartNames.Body].Rotate(-4, 0, 4 * Wave(time + 0.25f));
        rig[PartNames.Head].Rotate(-8, 0, -5 * Wave(time + 0.25f));
        Hold(
            rig,
            135,
            80 + (20 * Wave(time * 2)),
            Angles.ToRotation(0, 0, -8) * Angles.ToRotation(-66, 0, 0) * Quaternion.Inverse(SeaGameTools.SpearMount)
        );
    }

    /// <summary>Raises both hands, and sets the right grip to a given rotation relative to the body.</summary>
    private static void Hold(Rig rig, float right, float left, Quaternion grip)
    {
        RaiseHands(rig, right, left);
        var hand = Angles.ToRotation(0, 0, AnimalParts.HandAngle) * Angles.ToRotation(-right, 0, Spread(right));
        Turn(rig[PartNames.GripRight], Quaternion.Inverse(hand) * grip);
    }

    private static void Turn(RigPart part, Quaternion rotation)
    {
        var angles = Angles.FromRotation(rotation);
        part.Rotate(angles.X, angles.Y, angles.Z);
    }
}
