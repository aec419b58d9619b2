using Driftrow.Content.Models;
using Driftrow.Content.Tables;

namespace Driftrow.Content.MiniGames;

/// <summary>Helpers that create and place the objects of a mini-game's scene.</summary>
internal static class Props
{
    /// <summary>Returns the cached mesh of a recipe, building it on first use.</summary>
    public static MeshData Mesh(Action<MeshBuilder> recipe) => MeshCache.Get(recipe.Method, () => Shape.Of(recipe));

    /// <summary>Creates an object that renders the mesh of a static recipe method.</summary>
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

    /// <summary>Creates an object that renders the mesh of a static recipe method and is named after that method.</summary>
    public static SceneObject Model(Action<MeshBuilder> recipe, Transform? parent, Vector3 position = default, Vector3 angles = default) =>
        Model(recipe.Method.Name, recipe, parent, position, angles);

    /// <summary>Creates an empty object.</summary>
    public static Transform Anchor(string name, Transform? parent, Vector3 position = default, Vector3 angles = default) =>
        new SceneObject(name, parent) { Transform = { LocalPosition = position, LocalAngles = angles } }.Transform;

    /// <summary>
    /// Returns the position for a wide prop at a distance behind a game's zone. It is off-centre, so that the player can still pass where
    /// the raft is one tile wide.
    /// </summary>
    public static Vector3 BehindZone(MinigameRow row, float distance) => new(row.X - 0.5f, 0, row.Z + distance);

    /// <summary>Adds a box collider that blocks characters.</summary>
    public static void AddObstacle(SceneObject prop, float width, float depth) =>
        prop.Add<BoxCollider>(box => box.Size = new Vector3(width, 4, depth));
}
