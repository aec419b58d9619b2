using Driftrow.Content.Models.Huts;
using Driftrow.Content.Scenes;

namespace Driftrow.PromoMaker.Films;

/// <summary>A bird flies a parcel across the sea and drops it at a penguin's door.</summary>
internal sealed class DeliveryFilm : Film
{
    private const float Dropped = 2.5f;
    private const float Landed = 3.4f;

    private static readonly Vector3 Doorstep = new(-1, 0, -1.9f);

    public DeliveryFilm()
    {
        Sea.Water();
        Ground(Tiles.Grass, 2, 2, new Vector3(1, 0, 0.6f));
        Prop(Huts.Craft, new Vector3(1.6f, 0, 2), 10, 0.9f);
        Prop(static mesh => Palms.Palm(mesh), new Vector3(-2.1f, 0, 3));
        Prop(static mesh => Plants.Bush(mesh), new Vector3(3.6f, 0, -1.6f));
        Prop(static mesh => Seaside.Boat(mesh, Palette.Coral), new Vector3(-9, Sea.Level, 2.5f), 60);
        foreach (var (x, z, radius) in new[] { (-16f, 2f, 1.2f), (-12f, -3.5f, 0.8f), (-6f, 5f, 1.3f), (-13f, 6f, 0.9f) })
            Sea.Rock(x, z, radius);
        Animal("Penguin", new Vector3(1.2f, 0, -1.6f), 205, AnimalStates.Wave, Landed);
        var gull = Animal("Dove", Vector3.Zero, 0, AnimalStates.Victory);
        var parcel = Prop(Parcel, Vector3.Zero, 25);
        Animate(time =>
        {
            gull.LocalPosition = Flight(time);
            gull.LocalAngles = new Vector3(35 - (25 * Smooth(time, 1.9f, 1)), 115 + (45 * Smooth(time, 1.9f, 1)), 0);
            var fall = Progress(time, Dropped, Landed - Dropped);
            parcel.LocalPosition = Arc(Flight(Math.Min(time, Dropped)) - new Vector3(0, 0.75f, 0), Doorstep, 0.5f, fall);
            parcel.LocalAngles = new Vector3(0, 25, 10 * MathF.Sin(time * 7) * (1 - fall));
            Resize(parcel, 1 + (0.25f * MathF.Sin(MathF.PI * Progress(time, Landed, 0.3f))));
        });
        Confetti(Doorstep + Vector3.UnitY, Landed);
        Look(static time => new Vector3(Flight(time).X + 1.2f, 2.5f - Smooth(time, 2, 1.4f), -1), static _ => new Vector3(0, 5.6f, -9.6f));
    }

    private static Vector3 Flight(float time) =>
        new(-1.6f - (14 * MathF.Pow(1 - Progress(time, 0, 3), 1.6f)), 2.3f + (0.15f * MathF.Sin(time * 6)), -1.4f);

    private static void Parcel(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(0.95f, 0.75f, 0.95f), Palette.Yellow);
        mesh.Slab(Vector3.Zero, new Vector3(0.2f, 0.78f, 0.99f), Palette.Red, 0.02f);
        mesh.Slab(Vector3.Zero, new Vector3(0.99f, 0.78f, 0.2f), Palette.Red, 0.02f);
        foreach (var side in new[] { -1, 1 })
            mesh.Ball(new Vector3(side * 0.17f, 0.86f, 0), new Vector3(0.19f, 0.12f, 0.11f), Palette.Red);
    }
}
