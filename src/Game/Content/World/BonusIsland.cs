/*
 * Builds the island, its chests, a separate visitor character and the travel screen, and hands
 * them to a VIPIslandManager. The ground's mesh and its colliders are made apart from each other,
 * but both rely on the same tile reach and palm table, so they must be changed together. The
 * island and the screen start inactive. Each chest is a ProductionBuilding that yields coins, and
 * the visitor harvests them.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.Building;

namespace Driftrow.Content.World;

/// <summary>An island far out at sea, full of coins, to which the player is taken now and then.</summary>
internal static class BonusIsland
{
    /// <summary>
    /// Tiles on each side of the middle one: 2 gives columns and rows from -2 to 2, a square of 25
    /// tiles.
    /// </summary>
    private const int Reach = 2;
    private const int AboveScreens = 300;

    /// <summary>Seconds until a chest has another coin. With the ways between them a trip brings about ten.</summary>
    private const float Refill = 12;

    /// <summary>
    /// The island has no parent, so this is also a world position, and the manager receives it as
    /// the visitor's start.
    /// </summary>
    private static readonly Vector3 place = new(8, 0, -160);
    private static readonly (float X, float Z)[] chests = [(-6, 5), (0, 6.5f), (6, 5), (-7, -1), (7, -1), (-5, -6.5f), (1, -6), (6.5f, -6)];
    /// <summary>
    /// Read twice, for the drawn trees and for their trunk colliders, so a moved palm stays solid
    /// in the right place.
    /// </summary>
    private static readonly (float X, float Z, float Height)[] palms = [(-8.5f, 8, 3.6f), (8.5f, 8.5f, 4), (-8.8f, -8, 3), (9, -8.5f, 3.4f), (3.2f, 8.8f, 3)];

    /// <param name="player">Who stays behind.</param>
    /// <param name="joystick">Steers both.</param>
    public static VIPIslandManager Build(Player player, SimpleUIJoystick joystick)
    {
        var island = new SceneObject("Bonus Island") { Transform = { LocalPosition = place } };
        Ground(island.Transform);
        foreach (var (x, z) in chests) Chest(island.Transform, new Vector3(x, 0, z));
        var visitor = Visitor(island.Transform, joystick);
        // Deactivated only after its contents are built. The manager goes on an object of its own
        // below, so it isn't switched off with the island.
        island.SetActive(false);
        var travel = Travel(out var text);
        return new SceneObject("Trips").Add<VIPIslandManager>(m =>
        {
            (m.vipLevel, m.vipCharacter, m.player, m.vipCharacterStartPos) = (island, visitor, player, place);
            (m.transitionScreen, m.transitionText) = (travel, text);
        });
    }

    private static void Ground(Transform island)
    {
        var size = ((2 * Reach) + 1) * Tiles.Pitch;
        var ground = Shape.Show("Ground", MeshShelf.Take(nameof(BonusIsland), static () => Shape.Of(Draw)), island);
        // Half a unit thick and centred at -0.25, so its top lies at height 0, where chests and
        // trunks are placed.
        ground.Add<BoxCollider>(c => (c.Center, c.Size) = (new Vector3(0, -0.25f, 0), new Vector3(size, 0.5f, size)));
        // The extra 3 lets the floating shape reach 1.5 beyond the tiles on each side.
        ground.Add<Floater>(f => (f.Size, f.Rounding) = (new Vector2(size + 3), 1.5f));
        for (var side = 0; side < 4; side++)
        {
            // Each wall has the same collider, pushed out to the edge along its own forward axis.
            // The turns of 0, 90, 180 and 270 degrees spread the four around the square.
            var wall = new SceneObject("Wall", island) { Transform = { LocalRotation = Angles.Yaw(side * 90) } };
            wall.Add<BoxCollider>(c => (c.Center, c.Size) = (new Vector3(0, 1.5f, size / 2), new Vector3(size, 3, 0.3f)));
        }

        foreach (var (x, z, _) in palms) new SceneObject("Trunk", island) { Transform = { LocalPosition = new Vector3(x, 0, z) } }.Add<CircleCollider>(static c => c.Radius = 0.4f);
    }

    private static void Draw(MeshBuilder mesh)
    {
        for (var column = -Reach; column <= Reach; column++)
        {
            for (var row = -Reach; row <= Reach; row++)
            {
                using (mesh.At(column * Tiles.Pitch, 0, row * Tiles.Pitch)) Tiles.Sand(mesh);
            }
        }

        for (var side = 0; side < 4; side++)
        {
            // Stays in force until the end of the loop pass, so the shore and corner below are
            // placed in the turned frame. One corner per turn is enough for all four.
            using var _ = mesh.At(0, 0, 0, side * 90);
            // Half the ground's width, 2.5 tiles, which is where the walls stand too. Doubled, it
            // gives the length of one shore.
            var edge = (Reach + 0.5f) * Tiles.Pitch;
            using (mesh.At(0, 0, edge)) TileEdges.Shore(mesh, edge * 2);
            using (mesh.At(edge, 0, edge)) TileEdges.ShoreCorner(mesh);
        }

        foreach (var (x, z, height) in palms)
        {
            // The turn is derived from x, so the palms face different ways: 3.2 gives 128 degrees.
            using (mesh.At(x, 0, z, x * 40)) Palms.Tree(mesh, height);
        }
    }

    private static void Chest(Transform island, Vector3 at)
    {
        var chest = new SceneObject("Chest", island) { Transform = { LocalPosition = at } };
        // Only the model wobbles; the colliders belong to other objects and keep still.
        Shape.Show("Model", MeshShelf.Take(nameof(Seaside.Treasure), static () => Shape.Of(Seaside.Treasure)), chest.Transform).Add<Wobble>();
        chest.Add<CircleCollider>(static c => c.Radius = 0.65f);
        // The trigger's radius of 1 extends 0.35 beyond the solid collider, so the visitor can
        // enter it without passing through the chest.
        new SceneObject("Zone", chest.Transform) { Layer = Layers.Of("Zone") }.Add<CircleCollider>(static c => (c.IsTrigger, c.Radius) = (true, 1));
        var prompt = Widget.Sign(chest.Transform, new Vector3(0, 1.8f, 0), Row(Picture(Icons.Of("coin"), 70)).Dressed(Style.Pill).Padded(10));
        chest.Add<ProductionBuilding>(p =>
        {
            (p.resourceType, p.characterHarvestAnimation, p.allowGoldenTools) = (ResourceManager.Type.COIN, CharacterAnimation.Type.HARVEST_TREE, false);
            (p.maxProduction, p.timeToMaxProduction, p.UIHarvestPrompt) = (1, Refill, prompt.Object);
        });
    }

    private static BonusIslandPlayer Visitor(Transform island, SimpleUIJoystick joystick)
    {
        // A child of the island, so it appears and disappears with it.
        var visitor = new SceneObject("Visitor", island) { Layer = Layers.Of("Player") };
        Actor.Of(AnimalCatalog.Sailor).Build(visitor.Transform);
        visitor.Add<CharacterMover>(static m => m.Radius = 0.55f);
        visitor.Add<CharacterActions>(static a => a.supportedActions = [CharacterActions.Action.HARVEST]);
        return visitor.Add<BonusIslandPlayer>(p => (p.id, p.joystick) = ("visitor", joystick));
    }

    /// <summary>Hides the world during the way.</summary>
    private static SceneObject Travel(out Label text)
    {
        var canvas = Make<Canvas>("Travel").Filled(
            Stack(Text("", Style.Title, TextAlign.Center).Out(out text).At(Anchors.Center)).Dressed(new BoxLook { Fill = Style.Deep }).Filling());
        canvas.SortOrder = AboveScreens;
        canvas.Object.SetActive(false);
        return canvas.Object;
    }
}
