using Driftrow.Content.Models;

namespace Driftrow.Content.World;

/// <summary>An arrow on the ground that goes round the player's feet to where its owner turns it.</summary>
internal sealed class FootArrow : Component
{
    /// <summary>How far it is from the player.</summary>
    private const float Reach = 1.25f;

    public static SceneObject Make(Transform? parent = null)
    {
        var arrow = Shape.Show("Arrow", Shape.Of(Draw), parent);
        arrow.Add<FootArrow>();
        return arrow;
    }

    protected override void OnLateFrame()
    {
        if (Player.instance is { } player) Transform.Position = player.Transform.Position;
    }

    private static void Draw(MeshBuilder mesh)
    {
        mesh.Gloss = 0.3f;
        Vector3 At(float x, float z) => new(x, 0.12f, Reach + z);
        mesh.Quad(At(-0.14f, -0.25f), At(-0.14f, 0.1f), At(0.14f, 0.1f), At(0.14f, -0.25f), Palette.Yellow);
        mesh.Triangle(At(-0.34f, 0.08f), At(0, 0.5f), At(0.34f, 0.08f), Palette.Yellow);
    }
}
