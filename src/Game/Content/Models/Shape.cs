namespace Driftrow.Content.Models;

/// <summary>Turns recipes into meshes. A recipe draws at the present place, so that a tile can hold many in one mesh.</summary>
public static class Shape
{
    public static MeshData Of(Action<MeshBuilder> recipe, int seed = 1)
    {
        var mesh = new MeshBuilder(seed);
        recipe(mesh);
        return mesh.Build();
    }

    /// <summary>An object that shows a mesh.</summary>
    public static SceneObject Show(string name, MeshData mesh, Transform? parent = null)
    {
        var shown = new SceneObject(name, parent);
        shown.Add<MeshRenderer>(r => r.Mesh = mesh);
        return shown;
    }
}
