/*
 * Answers ray casts by walking the grid cell by cell from the ray's origin and testing the
 * colliders found in each cell. Both entry points first bring stale shapes up to date, then run
 * the same search. Without a list, each hit shortens the ray, so the walk ends early and the last
 * hit kept is the result; with a list, the length stays fixed and the hits are collected, then
 * sorted.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

internal sealed partial class PhysicsWorld
{
    public bool First(Ray ray, float length, int layers, bool triggers, out RayHit hit)
    {
        Refresh();
        var search = new RaySearch(this, ray, length, layers, triggers, all: null);
        return search.Run(out hit);
    }

    /// <summary>
    /// Hits are appended without clearing the list, and the sort covers whatever it held before.
    /// Hits at equal distances come in no particular order.
    /// </summary>
    public void All(Ray ray, float length, int layers, bool triggers, List<RayHit> hits)
    {
        Refresh();
        new RaySearch(this, ray, length, layers, triggers, hits).Run(out _);
        hits.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
    }

    /// <summary>Traverses the grid cells along a ray and tests their colliders.</summary>
    private ref struct RaySearch
    {
        private readonly PhysicsWorld world;
        private readonly Vector3 origin;
        private readonly Vector3 direction;
        private readonly int layers;
        private readonly bool triggers;
        private readonly List<RayHit>? all;
        private float length;
        private RayHit best;
        private bool hasHit;

        public RaySearch(PhysicsWorld world, Ray ray, float length, int layers, bool triggers, List<RayHit>? all)
        {
            this.world = world;
            this.layers = layers;
            this.triggers = triggers;
            this.all = all;
            this.length = length;
            origin = ray.Origin;
            var size = ray.Direction.Length();
            // Unit length makes distances along the ray world units, whatever the length of the
            // given direction. A zero direction stays zero, and then only the oversized colliders
            // and the origin's cell are tested.
            direction = size > 0 ? ray.Direction / size : default;
        }

        public bool Run(out RayHit hit)
        {
            var grid = world.grid;
            // One query spans the whole walk, so a collider that covers several cells is tested
            // once. Each result must be used up before the next call, which overwrites the same
            // buffer.
            grid.BeginQuery();
            TestSlots(grid.QueryOversized());
            var (x, z) = (SpatialHash.CellOf(origin.X), SpatialHash.CellOf(origin.Z));
            var stepX = Math.Sign(direction.X);
            var stepZ = Math.Sign(direction.Z);
            var (nextX, intervalX) = CellCrossings(origin.X, direction.X, x);
            var (nextZ, intervalZ) = CellCrossings(origin.Z, direction.Z, z);
            while (true)
            {
                TestSlots(grid.QueryCell(x, z));
                var reached = MathF.Min(nextX, nextZ);
                // The negated comparison also ends the walk if a distance is NaN.
                if (!(reached <= length))
                    break;
                if (nextX < nextZ)
                {
                    x += stepX;
                    nextX += intervalX;
                }
                else
                {
                    z += stepZ;
                    nextZ += intervalZ;
                }
            }

            hit = best;
            return hasHit;
        }

        /// <summary>For one axis: the ray distance to the first cell boundary, and the distance between further boundaries.</summary>
        private static (float Next, float Interval) CellCrossings(float from, float direction, int cell)
        {
            // An infinite distance means this axis is not stepped along, and avoids dividing by
            // almost zero.
            if (MathF.Abs(direction) < 1e-9f)
                return (float.PositiveInfinity, 0);
            // With cells of size 2, a start at 3 in cell 1 and direction 0.5, the edge is 4, the
            // first crossing is at (4 - 3) / 0.5 = 2 and further ones follow every 4. With
            // direction -0.5 the edge is 2, and the crossing is again at 2.
            var edge = (direction > 0 ? cell + 1 : cell) * SpatialHash.CellSize;
            return ((edge - from) / direction, SpatialHash.CellSize / MathF.Abs(direction));
        }

        private void TestSlots(ReadOnlySpan<int> slots)
        {
            foreach (var slot in slots)
            {
                if (!world.shapes[slot].Intersects(origin, direction, length, out var distance, out var normal))
                    continue;
                var collider = world.colliders[slot]!;
                // The layer is a bit position in the mask: layer 3 passes if the bit of value 8 is
                // set.
                if (collider.IsDestroyed || (collider.IsTrigger && !triggers) || ((1 << collider.Object.Layer) & layers) == 0)
                    continue;
                var hit = new RayHit(collider, origin + (direction * distance), normal, distance);
                hasHit = true;
                if (all != null)
                {
                    all.Add(hit);
                    continue;
                }

                // No distances are compared here: the shortened length is passed to the next
                // intersection test, which has to reject anything farther.
                best = hit;
                length = distance;
            }
        }
    }
}
