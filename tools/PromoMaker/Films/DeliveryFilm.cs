/*
 * Stages a delivery in which the bird, the parcel and the camera follow one path, BirdPosition.
 * The parcel hangs below the bird until DropTime, then falls to doorstep and lands at LandingTime,
 * when the penguin cheers and confetti flies. Changing BirdPosition therefore also moves the
 * release point and the camera.
 */
using Driftrow.Content.Models.Huts;
using Driftrow.Content.Scenes;

namespace Driftrow.PromoMaker.Films;

/// <summary>A bird flies a parcel across the sea and drops it at a penguin's door.</summary>
internal sealed class DeliveryFilm : Film
{
    private const float DropTime = 2.5f;
    private const float LandingTime = 3.4f;

    private static readonly Vector3 doorstep = new(-1, 0, -1.9f);

    public DeliveryFilm()
    {
        Sea.Water();
        AddGround(Tiles.Grass, 2, 2, new Vector3(1, 0, 0.6f));
        AddProp(Huts.Craft, new Vector3(1.6f, 0, 2), 10, 0.9f);
        AddProp(static mesh => Palms.Palm(mesh), new Vector3(-2.1f, 0, 3));
        AddProp(static mesh => Plants.Bush(mesh), new Vector3(3.6f, 0, -1.6f));
        AddProp(static mesh => Seaside.Boat(mesh, Palette.Coral), new Vector3(-9, Sea.Level, 2.5f), 60);
        foreach (var (x, z, radius) in new[] { (-16f, 2f, 1.2f), (-12f, -3.5f, 0.8f), (-6f, 5f, 1.3f), (-13f, 6f, 0.9f) })
            Sea.Rock(x, z, radius);
        AddAnimal("Penguin", new Vector3(1.2f, 0, -1.6f), 205, AnimalStates.Wave, LandingTime);
        var gull = AddAnimal("Dove", Vector3.Zero, 0, AnimalStates.Victory);
        var parcel = AddProp(Parcel, Vector3.Zero, 25);
        Animate(time =>
        {
            gull.LocalPosition = BirdPosition(time);
            // Between 1.9 and 2.9 s the pitch goes from 35 to 10 and the yaw from 115 to 160,
            // nearly facing the camera.
            gull.LocalAngles = new Vector3(35 - (25 * SmoothStep(time, 1.9f, 1)), 115 + (45 * SmoothStep(time, 1.9f, 1)), 0);
            var fall = Progress(time, DropTime, LandingTime - DropTime);
            // Min freezes the start of the arc at the release point, about x = -2.4, while the
            // bird flies on. Before the drop, fall is 0 and Arc returns the hanging position.
            parcel.LocalPosition = Arc(BirdPosition(Math.Min(time, DropTime)) - new Vector3(0, 0.75f, 0), doorstep, 0.5f, fall);
            // The swing fades with the fall, so the parcel lands level.
            parcel.LocalAngles = new Vector3(0, 25, 10 * MathF.Sin(time * 7) * (1 - fall));
            // Swells by up to 25% on landing, and is back to normal 0.3 s later.
            SetScale(parcel, 1 + (0.25f * MathF.Sin(MathF.PI * Progress(time, LandingTime, 0.3f))));
        });
        AddConfetti(doorstep + Vector3.UnitY, LandingTime);
        AnimateCamera(
            static time => new Vector3(BirdPosition(time).X + 1.2f, 2.5f - SmoothStep(time, 2, 1.4f), -1),
            static _ => new Vector3(0, 5.6f, -9.6f)
        );
    }

    private static Vector3 BirdPosition(float time) =>
        new(-1.6f - (14 * MathF.Pow(1 - Progress(time, 0, 3), 1.6f)), 2.3f + (0.15f * MathF.Sin(time * 6)), -1.4f);

    private static void Parcel(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(0.95f, 0.75f, 0.95f), Palette.Yellow);
        // The ribbons are slightly larger than the box, so they stand out from its faces instead
        // of coinciding with them.
        mesh.Slab(Vector3.Zero, new Vector3(0.2f, 0.78f, 0.99f), Palette.Red, 0.02f);
        mesh.Slab(Vector3.Zero, new Vector3(0.99f, 0.78f, 0.2f), Palette.Red, 0.02f);
        foreach (var side in new[] { -1, 1 })
            mesh.Ball(new Vector3(side * 0.17f, 0.86f, 0), new Vector3(0.19f, 0.12f, 0.11f), Palette.Red);
    }
}
