namespace Driftrow.Content.Models;

/// <summary>
/// Builds meshes from recipes. A recipe is a method that draws at a <see cref="MeshBuilder"/>'s current transform, so several can be
/// combined into one mesh.
/// </summary>
public static class Shape
{
    public static MeshData Of(Action<MeshBuilder> recipe, int seed = 1)
    {
        var mesh = new MeshBuilder(seed);
        recipe(mesh);
        return mesh.Build();
    }

    /// <summary>Creates an object that renders a mesh.</summary>
    public static SceneObject CreateObject(string name, MeshData mesh, Transform? parent = null)
    {
        var meshObject = new SceneObject(name, parent);
        meshObject.Add<MeshRenderer>(r => r.Mesh = mesh);
        return meshObject;
    }
}
