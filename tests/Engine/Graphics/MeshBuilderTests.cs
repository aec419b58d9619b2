/*
 * Draws each solid with MeshBuilder and checks that its triangles and normals face outwards. The
 * solids are drawn around the local origin, and the builder moves, turns and scales them to a
 * common center, which is then the inside point to measure from. Flat and smooth shading are
 * tried, each plain and mirrored.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Tests.Graphics;

public class MeshBuilderTests
{
    private static readonly Vector3 center = new(3, 4, 5);

    /// <summary>
    /// A new solid has to enclose the origin, or be part of a surface around it, with no face
    /// turned towards it; otherwise the check fails on a correct mesh.
    /// </summary>
    public static TheoryData<string, Action<MeshBuilder>> Solids =>
        new()
        {
            { "box", m => m.Box(new Vector3(0, -1, 0), new Vector3(2), Color.White, 0.2f) },
            { "slab", m => m.Slab(new Vector3(0, -1, 0), new Vector3(2), Color.White, 0.2f) },
            { "cylinder", m => m.Frustum(new Vector3(0, -1, 0), bottomRadius: 1, topRadius: 0.5f, height: 2, Color.White) },
            { "cone", m => m.Frustum(new Vector3(0, -0.5f, 0), bottomRadius: 1, topRadius: 0, height: 2, Color.White) },
            { "ball", m => m.Ball(Vector3.Zero, new Vector3(1, 2, 0.5f), Color.White, 3, 0.1f) },
            { "patch", m => m.BallPatch(Vector3.Zero, Vector3.One, Color.White, new Vector2(20, 10), new Vector2(50, 40)) },
            { "tube", m => m.Tube([new Vector3(0, -1, 0), new Vector3(0, 1, 0)], _ => 1, Color.White) },
        };

    [Theory]
    [MemberData(nameof(Solids))]
    public void Solids_are_seen_from_outside_also_when_mirrored(string name, Action<MeshBuilder> draw)
    {
        foreach (var smooth in new[] { false, true })
        {
            // One negative factor mirrors the solid and reverses the order of corners, so the
            // builder has to turn the triangles back.
            foreach (var scale in new[] { Vector3.One, new Vector3(-1, 2, 1) })
            {
                var builder = new MeshBuilder { Smooth = smooth };
                using (builder.At(center, new Vector3(30, 200, 10), scale))
                    draw(builder);
                AssertSeenFromOutside(builder.Build(), name);
            }
        }
    }

    private static void AssertSeenFromOutside(MeshData mesh, string name)
    {
        // Without this an empty mesh would pass, since the loop would not run.
        Assert.True(mesh.TriangleCount > 0, name);
        for (var i = 0; i < mesh.Positions.Length; i += 3)
        {
            var a = mesh.Positions[i];
            var b = mesh.Positions[i + 1];
            var c = mesh.Positions[i + 2];
            // The order of corners gives the front. Around the origin, (1,0,0), (1,1,0), (1,0,1)
            // gives (1,0,0), pointing out; with the last two swapped it points in. A triangle
            // without area gives zero and fails too.
            var front = Vector3.Cross(b - a, c - a);
            Assert.True(Vector3.Dot(front, ((a + b + c) / 3) - center) > 0, $"{name}: triangle {i / 3} shows its back");
            Assert.True(Vector3.Dot(front, mesh.Normals[i]) > 0, $"{name}: normal {i / 3} points in");
        }
    }
}
