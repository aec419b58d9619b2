/*
 * Builds a test scene of twenty tiles, active from the start, with a workshop, a market, a barn
 * and sources of wood and fish. Build sets up the rules before the tiles, whose buildings refer to
 * the resources recorded there. The interface comes before the player, who needs its joystick, and
 * the managers come last because they take both. The content table decides what stands on a tile;
 * one without an entry stays empty.
 */
using System.Numerics;
using Driftrow.Content.Interface;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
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
using static ResourceManager.Type;
using Type = ResourceManager.Type;

namespace Driftrow.Tests;

/// <summary>Twenty tiles with a hut of each kind, and trees and fish for their helpers: for trying out the huts.</summary>
public static class BusyRaft
{
    public const string Path = "Busy Raft";

    /// <summary>
    /// Tiles are numbered row by row: 11 is column 11 % 5 = 1 in row 11 / 5 = 2. Changing this
    /// moves everything in the content table.
    /// </summary>
    private const int Columns = 5;

    /// <summary>What stands on which tile, counted from the near left one.</summary>
    private static readonly Dictionary<int, Action<Transform>> content = new()
    {
        [1] = floor => Source(floor, WOOD),
        [3] = floor => Source(floor, FISH),
        [10] = floor => Source(floor, WOOD),
        [14] = floor => Source(floor, FISH),
        [11] = floor => Workshop.Build(floor, (3, WOOD, PLASTIC), (2, FISH, CARROT)),
        [12] = floor => Market.Build(floor, "Wood", SaleBuilding.ShopColors.RED, WOOD, PLASTIC),
        [13] = floor => Barn.Build(floor, WOOD, FISH),
        [15] = floor => Source(floor, WOOD),
    };

    public static void Build()
    {
        Sea.Water();
        Rules();
        var raft = new SceneObject("Raft").Transform;
        for (var i = 0; i < 4 * Columns; i++)
            Tile(raft, i);
        var hud = Hud.Build();
        GameScreens.Build();
        var sailor = Sailor.Build(hud.GetInChildren<SimpleUIJoystick>()!, new Vector3(8, 0, -4));
        Managers.Build(sailor.Transform, hud);
    }

    private static void Rules()
    {
        var rules = new SceneObject("Rules");
        rules.Add<ResourceManager>(m => m.data = [Record(WOOD, 1), Record(FISH, 2), Record(PLASTIC, 3), Record(CARROT, 4)]);
        rules.Add<GameBalanceManager>();
        rules.Add<WorldManager>();
        rules.Add<NavMeshManager>(m => m.m_Surface = rules.Add<WalkSurface>());
    }

    /// <summary>
    /// Values follow from the tier: FISH, at tier 2, has a base value of 2 and costs 100 to unlock.
    /// The helper's animal is found by casting the type's number plus one, so the order of both
    /// enums matters and Helpers must have an entry for each result.
    /// </summary>
    private static ResourceManager.Data Record(Type type, int tier) =>
        new()
        {
            type = type,
            name = type.ToString(),
            tier = tier,
            baseValue = tier,
            unlockValue = 50 * tier,
            icon = Icons.Of(type.ToString().ToLowerInvariant()),
            worldModel = ItemCatalog.Of(type),
            backpackModel = ItemCatalog.Of(type),
            npcModel = AnimalModel.Of(AnimalCatalog.Helpers[(CharacterManager.Characters)(type + 1)], AnimalModel.LowTessellation),
        };

    /// <summary>
    /// The division by Columns is done in whole numbers before the multiplication, which gives the
    /// row; written the other way round, tiles would no longer line up in rows. Rows start at z =
    /// -8.
    /// </summary>
    private static void Tile(Transform raft, int index) =>
        TileFrame.Build(
            $"busy{index}",
            index % 3 == 1 ? Tiles.Grass : Tiles.Planks,
            new Vector3(index % Columns * Tiles.Pitch, 0, (index / Columns * Tiles.Pitch) - 8),
            raft,
            tile =>
            {
                tile.startActive = true;
                content.GetValueOrDefault(index)?.Invoke(tile.activeModel.Transform);
            }
        );

    /// <summary>
    /// The solid circle of 0.8 stops the player, while the trigger of 1.3 reaches further out, so
    /// that the zone can be entered without touching the source.
    /// </summary>
    private static void Source(Transform floor, Type resource)
    {
        var source = Shape.CreateObject($"{resource} Source", SourceCatalog.Mesh(resource), floor);
        source.Add<CircleCollider>(c => c.Radius = 0.8f);
        var zone = new SceneObject("Zone", source.Transform) { Layer = Layers.Of("Zone") };
        zone.Add<CircleCollider>(c =>
        {
            c.IsTrigger = true;
            c.Radius = 1.3f;
        });
        source.Add<ProductionBuilding>(p =>
        {
            p.resourceType = resource;
            p.characterHarvestAnimation = CharacterAnimation.Type.HARVEST_TREE;
        });
    }
}
