/*
 * Keeps a fixed table of named decorations, each pairing a recipe that draws props with circles
 * that stand in for their colliders. A caller looks one up with Of, runs Draw on a mesh builder
 * and reads Colliders separately. Both use coordinates relative to the tile's centre, but nothing
 * derives one from the other, so a prop and its circle must be moved together. IsTall works on the
 * name alone, through a second list that has to agree with the table's keys.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.World;

/// <summary>
/// The props on a tile without a building, with circles for their colliders. Low props are merged into the ground mesh, so they need no
/// extra draw call.
/// </summary>
public sealed class TileDecoration(Action<MeshBuilder> draw, params (float X, float Z, float Radius)[] colliders)
{
    /// <summary>
    /// Each entry must be spelled like its key in All. A mismatch raises no error: IsTall just
    /// returns false, as it does for an unknown name.
    /// </summary>
    private static readonly string[] tallNames = ["parasol", "sail", "palms", "tent", "tiki", "arch", "gazebo", "statue"];
    /// <summary>
    /// Offset from a lamp's position on the ground to the point where an end of the bunting hangs.
    /// It is not read from the lamp's mesh, so it has to follow any change to the lamp's height.
    /// </summary>
    private static readonly Vector3 lampTop = new(0, 2, 0);

    /// <summary>
    /// Expects a builder whose origin is the tile's centre at ground level. The recipe is only
    /// stored here, and adds its geometry whenever it is called.
    /// </summary>
    public Action<MeshBuilder> Draw { get; } = draw;

    /// <summary>
    /// An empty list means nothing blocks the tile, and IsCenterFree is then true. For the gazebo,
    /// the six circles lie about 1.46 from the centre with radius 0.12, which leaves 1.34 and
    /// passes the 0.8 limit, although the model itself stands at the centre. A circle can sit
    /// slightly off its prop: the hammock is drawn at (-1.1, 1.1) but blocked at (-1.15, 1.15).
    /// </summary>
    public IReadOnlyList<(float X, float Z, float Radius)> Colliders { get; } = colliders;

    /// <summary>Whether the tile's centre is free of colliders.</summary>
    public bool IsCenterFree => Colliders.All(static collider => new Vector2(collider.X, collider.Z).Length() - collider.Radius > 0.8f);

    /// <summary>Whether the decoration can hide the player. A tall decoration has its own mesh, so that it can fade.</summary>
    public static bool IsTall(string name) => tallNames.Contains(name);

    /// <summary>Returns the decoration with the given name, or null if there is none.</summary>
    public static TileDecoration? Of(string name) => All.GetValueOrDefault(name);

    /// <summary>
    /// Scales about the origin of the current placement. It is therefore called inside DrawAt,
    /// where that origin is the prop's own position; the other way round, the prop's offset from
    /// the tile's centre would shrink too.
    /// </summary>
    private static void DrawScaled(MeshBuilder mesh, float size, Action<MeshBuilder> recipe)
    {
        using (mesh.At(Vector3.Zero, scale: new Vector3(size)))
            recipe(mesh);
    }

    /// <summary>
    /// Places a recipe on the ground, at height 0. The using block limits the placement to this
    /// recipe, so the next prop starts from the tile's centre again.
    /// </summary>
    private static void DrawAt(MeshBuilder mesh, float x, float z, float yaw, Action<MeshBuilder> recipe)
    {
        using (mesh.At(x, 0, z, yaw))
            recipe(mesh);
    }

    /// <summary>
    /// Built once, but the recipes run only when Draw is called. The indexer syntax lets a repeated
    /// key silently replace the earlier entry instead of throwing. Names are case-sensitive.
    /// </summary>
    private static Dictionary<string, TileDecoration> All { get; } =
        new()
        {
            ["plain"] = new(static _ => { }),
            ["crates"] = new(
                static mesh =>
                {
                    // Both circles have a radius slightly over half the size passed to Crate: 0.55
                    // for 0.95, and 0.42 for 0.75.
                    DrawAt(mesh, x: -1.25f, z: 1.2f, yaw: 12, static m => Boxes.Crate(m, 0.95f));
                    // This crate decides whether the centre is free: its circle is 1.31 away, less
                    // 0.42 leaves 0.89. A radius above about 0.5 would make IsCenterFree false.
                    DrawAt(mesh, x: -1.3f, z: 0.15f, yaw: -8, static m => Boxes.Crate(m, 0.75f, Boxes.PaleWood));
                },
                (-1.25f, 1.2f, 0.55f),
                (-1.3f, 0.15f, 0.42f)
            ),
            ["barrels"] = new(
                static mesh =>
                {
                    DrawAt(mesh, x: 1.35f, z: 1.35f, yaw: 0, static m => Boxes.Barrel(m));
                    DrawAt(mesh, x: 1.4f, z: 0.35f, yaw: 0, static m => Boxes.Barrel(m, Palette.Coral));
                    // The life ring has no circle, so only the two barrels block the way.
                    DrawAt(mesh, x: -1.1f, z: -1.2f, yaw: 30, Leisure.LifeRing);
                },
                (1.35f, 1.35f, 0.45f),
                (1.4f, 0.35f, 0.45f)
            ),
            ["lanterns"] = new(
                static mesh =>
                {
                    DrawAt(mesh, x: -1.6f, z: 1.6f, yaw: 0, Leisure.Lamp);
                    DrawAt(mesh, x: 1.6f, z: 1.6f, yaw: 0, Leisure.Lamp);
                    // Drawn outside DrawAt because it spans two points given in tile coordinates.
                    // These repeat the lamps' positions, so moving a lamp means changing its end
                    // of the bunting as well as its circle.
                    Leisure.Bunting(mesh, lampTop + new Vector3(-1.6f, 0, 1.6f), lampTop + new Vector3(1.6f, 0, 1.6f), 8);
                    // The towel lies almost at the centre but has no circle, so the tile still
                    // counts as free there.
                    DrawAt(mesh, x: 0.1f, z: -0.1f, yaw: 0, static m => Leisure.Towel(m, Palette.Teal));
                },
                (-1.6f, 1.6f, 0.2f),
                (1.6f, 1.6f, 0.2f)
            ),
            ["picnic"] = new(
                static mesh => DrawAt(mesh, x: -1.15f, z: 1.1f, yaw: 4, static m => DrawScaled(m, 0.75f, Camp.Picnic)),
                (-1.15f, 1.1f, 0.62f)
            ),
            ["flowers"] = new(
                static mesh =>
                {
                    // A single circle would fit the wide bed badly, so three overlapping ones
                    // cover x from -0.95 to 0.95. The middle one contains the tile's centre (0.2 -
                    // 0.5 = -0.3), so IsCenterFree is false.
                    DrawAt(mesh, x: 0, z: 0.2f, yaw: 0, static m => DrawScaled(m, 0.7f, Beds.Flowers));
                    DrawAt(mesh, x: -1.5f, z: -1.5f, yaw: 0, static m => Plants.Bush(m, 0.7f));
                },
                (-0.5f, 0.2f, 0.45f),
                (0, 0.2f, 0.5f),
                (0.5f, 0.2f, 0.45f)
            ),
            ["fountain"] = new(
                static mesh => DrawAt(mesh, x: -1.1f, z: 1.1f, yaw: 0, static m => DrawScaled(m, 0.58f, Gardens.Fountain)),
                (-1.1f, 1.1f, 0.72f)
            ),
            ["parasol"] = new(
                static mesh =>
                {
                    // The circle has a radius of only 0.15, so the ground around the parasol's
                    // foot stays walkable.
                    DrawAt(mesh, x: -0.9f, z: 1, yaw: 15, static m => Leisure.Parasol(m));
                    DrawAt(mesh, x: 0.4f, z: 0.5f, yaw: -10, static m => Leisure.Towel(m));
                },
                (-0.9f, 1, 0.15f)
            ),
            ["campfire"] = new(
                static mesh =>
                {
                    DrawAt(mesh, x: -1.15f, z: 1.1f, yaw: 0, static m => DrawScaled(m, 0.8f, Camp.Campfire));
                    // The bench has no circle; only the campfire blocks.
                    DrawAt(mesh, x: -1.2f, z: -1.55f, yaw: 0, static m => DrawScaled(m, 0.8f, Camp.Bench));
                },
                (-1.15f, 1.1f, 0.55f)
            ),
            ["sail"] = new(static mesh => DrawAt(mesh, x: 0, z: 1.5f, yaw: 0, static m => Sails.Sail(m)), (0, 1.5f, 0.45f)),
            ["hammock"] = new(
                static mesh => DrawAt(mesh, x: -1.1f, z: 1.1f, yaw: -45, static m => DrawScaled(m, 0.72f, Camp.Hammock)),
                (-1.15f, 1.15f, 0.6f)
            ),
            ["telescope"] = new(static mesh => DrawAt(mesh, x: -1.45f, z: 1.45f, yaw: 0, Seaside.Telescope), (-1.45f, 1.45f, 0.35f)),
            ["angler"] = new(
                static mesh =>
                {
                    // The chair alone keeps the centre from being free: 0.57 - 0.6 is below zero,
                    // while the barrel at (-0.9, -0.9) just passes with 1.27 - 0.45 = 0.82.
                    DrawAt(mesh, x: 0.4f, z: -0.4f, yaw: 10, static m => Leisure.Chair(m));
                    DrawAt(mesh, x: -0.9f, z: -0.9f, yaw: 0, static m => Boxes.Barrel(m, Palette.Aqua));
                    DrawAt(mesh, x: 1.5f, z: 1.4f, yaw: 0, static m => Boxes.Sack(m));
                },
                (0.4f, -0.4f, 0.6f),
                (-0.9f, -0.9f, 0.45f),
                (1.5f, 1.4f, 0.4f)
            ),
            ["pier"] = new(
                static mesh =>
                {
                    // The same four corners are listed again as circles below, so a lamp added
                    // here needs an entry there too.
                    foreach (var (x, z) in new[] { (-1.75f, 1.75f), (1.75f, 1.75f), (-1.75f, -1.75f), (1.75f, -1.75f) })
                        DrawAt(mesh, x, z, yaw: 0, Leisure.Lamp);
                },
                (-1.75f, 1.75f, 0.15f),
                (1.75f, 1.75f, 0.15f),
                (-1.75f, -1.75f, 0.15f),
                (1.75f, -1.75f, 0.15f)
            ),
            ["shells"] = new(static mesh => Seaside.Shells(mesh)),
            ["palms"] = new(static mesh => Gardens.Grove(mesh), (-1.2f, 0.9f, 0.25f), (1.3f, 1.3f, 0.25f)),
            ["sandcastle"] = new(
                static mesh => DrawAt(mesh, x: 0, z: 0.1f, yaw: 0, static m => DrawScaled(m, 0.8f, Seaside.Sandcastle)),
                (0, 0.1f, 0.8f)
            ),
            ["boat"] = new(
                static mesh => DrawAt(mesh, x: -1.1f, z: 1.1f, yaw: 45, static m => DrawScaled(m, 0.7f, static boat => Seaside.Boat(boat))),
                (-1.15f, 1.15f, 0.62f)
            ),
            ["tent"] = new(
                static mesh =>
                    DrawAt(mesh, x: -1.15f, z: 1.15f, yaw: -15, static m => DrawScaled(m, 0.68f, static tent => Camp.Tent(tent))),
                (-1.15f, 1.15f, 0.62f)
            ),
            ["surfboards"] = new(
                static mesh => DrawAt(mesh, x: -1.1f, z: 1.3f, yaw: 0, static m => DrawScaled(m, 0.75f, Seaside.Surfboards)),
                (-1.5f, 1.4f, 0.35f),
                (-0.85f, 1.4f, 0.35f)
            ),
            ["tiki"] = new(static mesh => DrawAt(mesh, x: -1.2f, z: 1.2f, yaw: -15, Seaside.Tiki), (-1.2f, 1.2f, 0.55f)),
            ["rocks"] = new(
                static mesh =>
                {
                    DrawAt(mesh, x: -1.25f, z: 1.2f, yaw: 0, static m => Plants.Rock(m, 0.7f));
                    // The small rock and the bush have no circles; only the large rock blocks.
                    DrawAt(mesh, x: -1.55f, z: -1.5f, yaw: 60, static m => Plants.Rock(m, 0.35f));
                    DrawAt(mesh, x: 1.5f, z: -1.5f, yaw: 0, static m => Plants.Bush(m, 0.6f));
                },
                (-1.25f, 1.2f, 0.65f)
            ),
            ["treasure"] = new(
                static mesh => DrawAt(mesh, x: -1.1f, z: 1.2f, yaw: -20, static m => DrawScaled(m, 0.85f, Seaside.Treasure)),
                (-1.15f, 1.2f, 0.62f)
            ),
            ["anchor"] = new(static mesh => DrawAt(mesh, x: -1.1f, z: 1.3f, yaw: -20, Seaside.Anchor), (-1.1f, 1.3f, 0.6f)),
            ["topiary"] = new(
                static mesh =>
                {
                    // The two positions mirror each other across the tile's diagonal and are
                    // repeated in the circles below.
                    foreach (var (x, z) in new[] { (-1.55f, 0.85f), (-0.85f, 1.55f) })
                        DrawAt(mesh, x, z, yaw: 0, Gardens.Topiary);
                },
                (-1.55f, 0.85f, 0.35f),
                (-0.85f, 1.55f, 0.35f)
            ),
            ["arch"] = new(static mesh => DrawAt(mesh, x: 0, z: 0, yaw: 0, Gardens.RoseArch), (-1.25f, 0, 0.3f), (1.25f, 0, 0.3f)),
            ["gazebo"] = new(
                static mesh => DrawAt(mesh, x: 0, z: 0, yaw: 0, Gardens.Gazebo),
                (0.73f, 1.26f, 0.12f),
                (-0.73f, 1.26f, 0.12f),
                (1.45f, 0, 0.12f),
                (-1.45f, 0, 0.12f),
                (0.73f, -1.26f, 0.12f),
                (-0.73f, -1.26f, 0.12f)
            ),
            ["statue"] = new(static mesh => DrawAt(mesh, x: 0, z: 0.5f, yaw: 0, Gardens.Statue), (0, 0.5f, 0.85f)),
        };
}
