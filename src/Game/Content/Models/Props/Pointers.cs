namespace Driftrow.Content.Models.Props;

/// <summary>Meshes of the arrows that guide the player.</summary>
public static class Pointers
{
    private const float Edge = 0.13f;

    /// <summary>A flat upright arrow with a white border. It points down, with its tip at the origin.</summary>
    public static void Arrow(MeshBuilder mesh)
    {
        Layer(mesh, 0.03f, Edge, Color.White);
        Layer(mesh, 0, 0, Palette.Coral);
    }

    /// <summary>The arrow laid flat on the ground. It points forward, with its tip at the origin.</summary>
    public static void FlatArrow(MeshBuilder mesh)
    {
        using (mesh.At(Vector3.Zero, new Vector3(-90, 0, 0)))
        using (mesh.At(Vector3.Zero, new Vector3(0, 180, 0)))
            Arrow(mesh);
    }

    private static void Layer(MeshBuilder mesh, float back, float edge, Color color)
    {
        Vector3 At(float x, float y) => new(x, y, back);
        mesh.Triangle(At(0, -1.4f * edge), At(-0.62f - (1.8f * edge), 0.72f + edge), At(0.62f + (1.8f * edge), 0.72f + edge), color);
        mesh.Quad(At(-0.26f - edge, 0.7f), At(-0.26f - edge, 1.35f + edge), At(0.26f + edge, 1.35f + edge), At(0.26f + edge, 0.7f), color);
    }
}
