using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;

namespace Driftrow.Content.MiniGames;

/// <summary>The small rafts on which the sea games are played, placed where no raft has tiles. Their decks are at height 0.</summary>
public static class Floats
{
    private const float HalfTile = Tiles.Pitch / 2;

    /// <summary>The position of the float for fishing and diving, which face -z. The games' cameras need open water around it.</summary>
    public static readonly Vector3 South = new(6, 0, -36);

    /// <summary>The position of the float for the shark fight and the first net game.</summary>
    public static readonly Vector3 East = new(56, 0, 0);

    /// <summary>The position of the float for the second net game.</summary>
    public static readonly Vector3 North = new(8, 0, 48);

    /// <summary>One tile of planks between four logs, on barrels.</summary>
    public static void Deck(MeshBuilder mesh)
    {
        Tiles.Planks(mesh);
        for (var side = 0; side < 4; side++)
        {
            using var turned = mesh.At(0, 0, 0, side * 90);
            using (mesh.At(0, -0.04f, HalfTile + 0.05f))
                TileEdges.Log(mesh);
            using (mesh.At(new Vector3(0.5f, -0.62f, HalfTile - 0.1f), new Vector3(0, 0, 90)))
                Boxes.Barrel(mesh, side % 2 == 0 ? Palette.Coral : Palette.Aqua);
            mesh.Frustum(
                new Vector3(HalfTile, -0.9f, HalfTile),
                bottomRadius: 0.2f,
                topRadius: 0.17f,
                height: 1.25f,
                Palette.Post,
                sides: 7,
                Palette.CutWood
            );
            mesh.Frustum(
                new Vector3(HalfTile, 0.1f, HalfTile),
                bottomRadius: 0.215f,
                topRadius: 0.215f,
                height: 0.13f,
                Palette.Rope,
                sides: 7
            );
        }
    }

    internal static void Build(Transform parent)
    {
        foreach (var position in new[] { South, East, North })
        {
            var deck = Props.Model("Float", Deck, parent, position);
            deck.Add<Floater>(static f =>
            {
                f.Size = new Vector2(Tiles.Pitch + 0.5f);
                f.CornerRadius = 0.3f;
            });
        }
    }
}
