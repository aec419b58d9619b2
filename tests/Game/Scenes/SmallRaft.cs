/*
 * Builds a scene of three by three tiles with a single tree, the middle row being active from the
 * start. Build lays down the water and the rules, then the tiles, then the interface, the player
 * and the managers, since the player needs the joystick of the interface and the managers need
 * both. Tile decides by column and row what a tile looks like, what it costs and whether the tree
 * stands on it.
 */
using System.Numerics;
using Driftrow.Content.Interface;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Models.Sources;
using Driftrow.Content.Scenes;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Walking;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests;

/// <summary>Nine tiles and one tree: the smallest world that can be played, for trying things out.</summary>
public static class SmallRaft
{
    public const string Path = "Small Raft";

    public static void Build()
    {
        Sea.Water();
        Rules();
        var raft = new SceneObject("Raft").Transform;
        // The remainder is the column and the quotient the row: 5 gives column 2 in row 1, the
        // tile with the tree.
        for (var i = 0; i < 9; i++)
            Tile(raft, i % 3, i / 3);
        // The thumbstick has to be part of this canvas, because the joystick for the player is
        // looked up among its children on the next line.
        var hud = Make<Canvas>("Hud").WithChildren(Widget.Counter("coin", 0).At(Anchors.TopLeft, 52, -40), Thumbstick.Build());
        var sailor = Sailor.Build(hud.GetInChildren<SimpleUIJoystick>()!, new Vector3(8, 0, -4));
        Managers.Build(sailor.Transform, hud);
    }

    private static void Rules()
    {
        var rules = new SceneObject("Rules");
        rules.Add<ResourceManager>(m =>
            m.data = [
                new()
                {
                    type = ResourceManager.Type.WOOD,
                    name = "Wood",
                    tier = 1,
                    baseValue = 1,
                    unlockValue = 50,
                    icon = Icons.Of("wood"),
                    backpackModel = ItemCatalog.Of(ResourceManager.Type.WOOD),
                },
            ]
        );
        // Gives tiles 1 to 9 rising costs of 20 each: tile 3 costs 60.
        rules.Add<GameBalanceManager>(m =>
            m.tileCostData = [.. Enumerable.Range(1, 9).Select(i => new GameBalanceManager.TileCostData { tile = i, unlockCost = 20 * i })]
        );
        rules.Add<WorldManager>();
        rules.Add<NavMeshManager>(m => m.m_Surface = rules.Add<WalkSurface>());
    }

    /// <summary>The middle row is owned from the beginning, the player stands in its middle.</summary>
    private static void Tile(Transform raft, int column, int row) =>
        TileFrame.Build(
            $"small{column}{row}",
            (column + row) % 2 == 0 ? Tiles.Planks : Tiles.Grass,
            new Vector3(4 + (column * Tiles.Pitch), 0, -8 + (row * Tiles.Pitch)),
            raft,
            tile =>
            {
                tile.startActive = row == 1;
                // The near row gets 1, 2, 3 and the far row 3, 4, 5, so two tiles share the number
                // 3, and the owned ones all have 0. Tiles here must therefore be told apart by
                // their id, not by unlockID.
                tile.unlockID = row == 1 ? 0 : 1 + column + row;
                if (row == 1 && column == 2)
                    Tree(tile.activeModel.Transform);
            }
        );

    /// <summary>
    /// The model is a child with its own Wobble, while the colliders sit on the tree and its zone,
    /// so that the model can move without them. The trigger of 1.2 reaches beyond the solid 0.7,
    /// which lets the player enter the zone before being stopped.
    /// </summary>
    private static void Tree(Transform floor)
    {
        var tree = new SceneObject("Tree", floor) { Transform = { LocalPosition = new Vector3(0.6f, 0, 0.6f) } };
        Shape.CreateObject("Model", SourceCatalog.Mesh(ResourceManager.Type.WOOD), tree.Transform).Add<Wobble>();
        tree.Add<CircleCollider>(c => c.Radius = 0.7f);
        var zone = new SceneObject("Zone", tree.Transform) { Layer = Layers.Of("Zone") };
        zone.Add<CircleCollider>(c =>
        {
            c.IsTrigger = true;
            c.Radius = 1.2f;
        });
        tree.Add<ProductionBuilding>(p => p.characterHarvestAnimation = CharacterAnimation.Type.HARVEST_TREE);
    }
}
