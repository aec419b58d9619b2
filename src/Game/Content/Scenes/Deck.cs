using System.Numerics;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Raft;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;

namespace Driftrow.Content.Scenes;

/// <summary>Tiles and what stands on them, as solid objects.</summary>
internal static class Deck
{
    private const float RailHeight = 3;

    /// <summary>A tile that floats and can be walked on.</summary>
    public static SceneObject Tile(Action<MeshBuilder> ground, int column, int row, Transform raft)
    {
        var variant = ((column * 31) + (row * 17)) & 7;
        var tile = Shape.Show($"Tile {column} {row}", Mesh(ground, variant), raft);
        tile.Layer = Layers.Of("World");
        tile.Transform.LocalPosition = new Vector3(column * Tiles.Pitch, 0, row * Tiles.Pitch);
        tile.Add<Floater>(f => f.Size = new Vector2(Tiles.Pitch + 0.04f));
        tile.Add<BoxCollider>(c => (c.Center, c.Size) = (new Vector3(0, -0.25f, 0), new Vector3(Tiles.Pitch, 0.5f, Tiles.Pitch)));
        return tile;
    }

    /// <summary>The rail at one side of a tile, which nobody passes.</summary>
    /// <param name="side">Degrees from the far side, clockwise.</param>
    public static void Rail(SceneObject tile, float side)
    {
        var rail = Shape.Show("Rail", Mesh(RailRecipe, 0), tile.Transform);
        rail.Transform.LocalRotation = Angles.Yaw(side);
        rail.Transform.LocalPosition = Vector3.Transform(new Vector3(0, 0, (Tiles.Pitch / 2) + 0.05f), rail.Transform.LocalRotation);
        rail.Add<BoxCollider>(c => (c.Center, c.Size) = (new Vector3(0, RailHeight / 2, 0), new Vector3(Tiles.Pitch, RailHeight, 0.3f)));
    }

    /// <summary>Puts a thing on the deck. A reach makes it solid within that many units.</summary>
    public static SceneObject Put(string name, Action<MeshBuilder> recipe, float x, float z, float turn = 0, float reach = 0, Transform? raft = null)
    {
        var item = Shape.Show(name, Shape.Of(recipe, seed: (int)((x * 13) + (z * 7)) + 100), raft);
        item.Transform.LocalPosition = new Vector3(x, 0, z);
        item.Transform.LocalRotation = Angles.Yaw(turn);
        if (reach > 0) item.Add<CircleCollider>(c => c.Radius = reach);
        return item;
    }

    /// <summary>The same for things with corners, such as buildings: they are solid as far as their mesh reaches.</summary>
    public static SceneObject PutBox(string name, Action<MeshBuilder> recipe, float x, float z, float turn = 0, float inset = 0, Transform? raft = null)
    {
        var item = Put(name, recipe, x, z, turn, raft: raft);
        var bounds = item.Get<MeshRenderer>()!.LocalBounds;
        item.Add<BoxCollider>(c =>
        {
            c.Fit(bounds);
            c.Size -= new Vector3(inset, 0, inset);
        });
        return item;
    }

    private static void RailRecipe(MeshBuilder mesh) => TileEdges.Rail(mesh);

    private static MeshData Mesh(Action<MeshBuilder> recipe, int variant) =>
        MeshShelf.Take((recipe.Method, variant), () => Shape.Of(recipe, variant + 1));
}
