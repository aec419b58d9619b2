using Driftrow.Content.Models;
using Driftrow.Content.Tables;

namespace Driftrow.Content.MiniGames;

/// <summary>Short ways to place the objects of a mini-game's scene.</summary>
internal static class Props
{
    /// <summary>The mesh of a recipe, built once.</summary>
    public static MeshData Mesh(Action<MeshBuilder> recipe) => MeshCache.Get(recipe.Method, () => Shape.Of(recipe));

    /// <summary>An object that shows the mesh of a static recipe.</summary>
    public static SceneObject Model(
        string name,
        Action<MeshBuilder> recipe,
        Transform? parent,
        Vector3 position = default,
        Vector3 angles = default
    )
    {
        var model = Anchor(name, parent, position, angles).Object;
        model.Add<MeshRenderer>(renderer => renderer.Mesh = Mesh(recipe));
        return model;
    }

    /// <summary>An object that shows the mesh of a static recipe, and is named after it.</summary>
    public static SceneObject Model(Action<MeshBuilder> recipe, Transform? parent, Vector3 position = default, Vector3 angles = default) =>
        Model(recipe.Method.Name, recipe, parent, position, angles);

    /// <summary>An empty object.</summary>
    public static Transform Anchor(string name, Transform? parent, Vector3 position = default, Vector3 angles = default) =>
        new SceneObject(name, parent) { Transform = { LocalPosition = position, LocalAngles = angles } }.Transform;

    /// <summary>
    /// The place of a wide prop, some way behind a game's zone. It stands off the tile's middle, so that a walkable gap stays
    /// beside it where the raft is one tile wide.
    /// </summary>
    public static Vector3 BehindZone(MinigameRow row, float distance) => new(row.X - 0.5f, 0, row.Z + distance);

    /// <summary>An upright box that characters walk around.</summary>
    public static void Obstacle(SceneObject prop, float width, float depth) =>
        prop.Add<BoxCollider>(box => box.Size = new Vector3(width, 4, depth));
}
