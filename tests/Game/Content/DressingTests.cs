/*
 * Tests each kind of tile content by flooding a grid of places where the player's middle could be.
 * The test gathers the solid circles of a decoration, adds a visitor where a quest has one, and
 * hands them to IsOpen. Names that fail are collected, so one run reports all of them.
 */
using System.Numerics;
using Driftrow.Content.Tables;
using Driftrow.Content.World;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Content;

/// <summary>Whatever stands on a tile, the player must get past it, or the tiles beyond could never be bought.</summary>
public sealed class DressingTests : IDisposable
{
    /// <summary>How far the player's middle gets from the tile's, and how wide the player is.</summary>
    private const float Edge = 1.4f;

    /// <summary>
    /// A radius, like Visitor: it is added to that of a solid to get the least distance between
    /// middles.
    /// </summary>
    private const float Body = 0.45f;
    private const float Visitor = 0.45f;
    /// <summary>
    /// Divides the 2.8 from edge to edge into steps of 0.1, which makes 29 points a side.
    /// </summary>
    private const int Steps = 28;

    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void There_is_a_way_from_each_side_to_each_other()
    {
        var tables = WorldTables.Load();
        var visitors = tables.Quests.Quests.ToLookup(static quest => quest.At);
        var closed = new List<string>();
        foreach (var name in tables.Rafts.SelectMany(tables.TilesOf).Select(static tile => tile.Holds).Distinct())
        {
            // Content without a decoration has nothing to block the way.
            if (TileDecoration.Of(name) is not { } dressing)
                continue;
            var solids = dressing.Colliders.Select(static s => (new Vector2(s.X, s.Z), s.Radius)).ToList();
            // The visitor counts as one more circle, at the same spot on every tile.
            if (visitors.Contains(name))
                solids.Add((new Vector2(1.25f, 0.95f), Visitor));
            if (!IsOpen(solids))
                closed.Add(name);
        }

        Assert.True(closed.Count == 0, $"No way past {string.Join(", ", closed)}.");
    }

    /// <summary>Floods the tile from one side, and sees whether the water comes to all others.</summary>
    private static bool IsOpen(List<(Vector2 Place, float Radius)> solids)
    {
        // Index 0 lies at -1.4, 14 at 0 and 28 at 1.4.
        static Vector2 At(int x, int z) => (new Vector2(x, z) * (2 * Edge / Steps)) - new Vector2(Edge);
        // With a solid of radius 0.3 a point is free if it is more than 0.3 + 0.45 - 0.02 = 0.73
        // away. Points off the grid are never free, which keeps the flood inside.
        bool IsFree(int x, int z) =>
            x is >= 0 and <= Steps
            && z is >= 0 and <= Steps
            && solids.TrueForAll(s => Vector2.Distance(At(x, z), s.Place) > s.Radius + Body - 0.02f);
        var reached = new HashSet<(int X, int Z)>();
        // Starts at the first free point of the side at Z 0, corners left out. With none free the
        // stack stays empty and the tile counts as closed.
        var open = new Stack<(int X, int Z)>(Enumerable.Range(2, Steps - 3).Where(x => IsFree(x, 0)).Take(1).Select(static x => (x, 0)));
        while (open.TryPop(out var place))
        {
            // Neighbours are pushed unchecked, so this drops those that are blocked, outside or
            // already reached, and so ends the loop.
            if (!IsFree(place.X, place.Z) || !reached.Add(place))
                continue;
            foreach (var (x, z) in new[] { (1, 0), (-1, 0), (0, 1), (0, -1) })
                open.Push((place.X + x, place.Z + z));
        }

        // Indexes 2 to 26, as at the start: touching a side only at its corner does not count. The
        // side at Z 0 needs no check, since the flood begins there.
        static bool IsMiddle(int along) => along is > 1 and < Steps - 1;
        return reached.Any(static p => p.X == 0 && IsMiddle(p.Z))
            && reached.Any(static p => p.X == Steps && IsMiddle(p.Z))
            && reached.Any(static p => p.Z == Steps && IsMiddle(p.X));
    }
}
