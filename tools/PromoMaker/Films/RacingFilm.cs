/*
 * Runs a race along x towards a finish line at x = 0. Each racer has a function from time to raw
 * distance; its track passes that through Brake, so the crab stops softly past the line, while its
 * dust uses the raw value. The camera target brakes in the same way. The winner's function reaches
 * 0 exactly at FinishTime, when the seal cheers and the confetti starts, and the others must cross
 * later.
 */
using Driftrow.Content.Scenes;

namespace Driftrow.PromoMaker.Films;

/// <summary>Three crabs race sideways along a beach, and the one that starts last wins.</summary>
internal sealed class RacingFilm : Film
{
    private const float FinishTime = 3.4f;
    private const float TrackLength = 16;

    public RacingFilm()
    {
        Sea.Water();
        AddGround(Tiles.Sand, 8, 3, new Vector3(-7, 0, -2));
        AddProp(Track, Vector3.Zero);
        // Colors has five entries, so i must stay below 5.
        for (var i = 0; i < 5; i++)
            AddProp(mesh => Leisure.Parasol(mesh, Colors[i]), new Vector3(-3.5f - (i * 3.8f), 0, 3.1f), scale: 0.8f);
        AddAnimal("Seal", new Vector3(2, 0, 2.9f), 200, AnimalStates.Wave, FinishTime);
        AddAnimal("Flamingo", new Vector3(-9.2f, 0, 3), 180, AnimalStates.Victory);
        // The sine term holds the winner back in the middle: at 1.7 s it is at -9.3, behind the
        // others at about -8.1 and -9. The term is 0 at the finish, so x is exactly 0 there.
        AddRacer(
            -1.5f,
            Palette.Yellow,
            static time => (-TrackLength * (1 - (time / FinishTime))) - (1.3f * MathF.Sin(time / FinishTime * MathF.PI)),
            wins: true
        );
        // Crosses the line at about 3.66 s, after the winner.
        AddRacer(0, Palette.Aqua, static time => 0.8f - TrackLength + (4.15f * time), wins: false);
        // The sine varies the speed, and the line is crossed at about 3.72 s.
        AddRacer(1.5f, Palette.Purple, static time => 0.2f - TrackLength + (4.1f * time) + (0.6f * MathF.Sin(time * 2)), wins: false);
        AddConfetti(new Vector3(0.6f, 1, -0.5f), FinishTime);
        AnimateCamera(
            static time => new Vector3(Brake(-TrackLength + (4.5f * time), 0.8f), 0.5f, 0),
            static _ => new Vector3(1, 5.4f, -7.2f)
        );
    }

    /// <summary>Returns x unchanged before the finish line (x = 0), and eases it to a stop a short distance past the line.</summary>
    private static float Brake(float x, float stopDistance) => x < 0 ? x : stopDistance * (1 - MathF.Exp(-x / stopDistance));

    private static void Track(MeshBuilder mesh)
    {
        // Draws four dashed lines at z = -2.25, -0.75, 0.75 and 2.25, with the lanes of the racers
        // between them.
        for (var i = 0; i < 80; i++)
            mesh.Slab(new Vector3((i / 4 * -1.1f) - 1, 0, (i % 4 * 1.5f) - 2.25f), new Vector3(0.6f, 0.03f, 0.08f), Palette.White, 0);
        for (var i = 0; i < 24; i++)
        {
            mesh.Slab(
                new Vector3(i % 2 * 0.4f, 0, (i / 2 * 0.4f) - 2.2f),
                new Vector3(0.4f, 0.04f, 0.4f),
                (i + (i / 2)) % 2 == 0 ? Palette.White : Palette.Ink,
                0
            );
        }

        foreach (var z in new[] { -2.6f, 2.6f })
            mesh.Frustum(new Vector3(0.2f, 0, z), bottomRadius: 0.08f, topRadius: 0.06f, height: z < 0 ? 0.6f : 2.2f, Palette.Post);
        mesh.Cloth(new(0.2f, 2.2f, 2.6f), new(-0.9f, 1.85f, 2.6f), new(0.2f, 1.5f, 2.6f), new(0.2f, 2.2f, 2.6f), Palette.Red);
    }

    private void AddRacer(float lane, Color flagColor, Func<float, float> position, bool wins)
    {
        var crab = AddProp(Catches.Crab, Vector3.Zero, scale: 1.9f);
        var flag = AddProp(
            mesh =>
            {
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.015f, topRadius: 0.015f, height: 0.75f, Palette.Cream);
                mesh.Cloth(new(0, 0.75f, 0), new(-0.36f, 0.63f, 0), new(0, 0.5f, 0), new(0, 0.75f, 0), flagColor);
            },
            new Vector3(0, 0.1f, 0.1f),
            parent: crab
        );
        Animate(time =>
        {
            // The absolute sine keeps the crab from sinking into the sand. After the finish the
            // winner makes higher, slower jumps, which start from 0 at FinishTime.
            var hop =
                wins && time > FinishTime
                    ? 0.8f * MathF.Abs(MathF.Sin((time - FinishTime) * 6))
                    : 0.14f * MathF.Abs(MathF.Sin((time * 14) + lane));
            // The winner may roll up to 1.3 past the line and the others 0.7, so it stays ahead.
            crab.LocalPosition = new Vector3(Brake(position(time), wins ? 1.3f : 0.7f), 0.1f + hop, lane);
            crab.LocalAngles = new Vector3(-15, 0, 7 * MathF.Sin((time * 14) + lane));
            flag.LocalAngles = new Vector3(0, 20 * MathF.Sin(time * 11), 8);
        });
        foreach (var i in Enumerable.Range(0, 5))
        {
            var dust = AddProp(static mesh => mesh.Ball(Vector3.Zero, 0.2f, Palette.Cream, 1), Vector3.Zero);
            Animate(time =>
            {
                var age = ((time * 2.5f) + (i / 5f)) % 1;
                // Follows the crab's path up to 0.3 s late, so the puffs trail behind it.
                dust.LocalPosition = new Vector3(
                    position(time - (age * 0.3f)) - 0.7f,
                    0.1f + (0.3f * age),
                    lane + (0.2f * MathF.Sin(i * 2))
                );
                // Hidden once the crab is over the line, where the unbraked position would run on
                // ahead of it.
                SetScale(dust, position(time) > 0 ? 0 : MathF.Sin(age * MathF.PI));
            });
        }
    }
}
