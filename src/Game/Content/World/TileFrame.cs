using Driftrow.Content.Models;
using Driftrow.Content.Models.Raft;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using Side = BaseWorldSegment.TileSide;

namespace Driftrow.Content.World;

/// <summary>
/// Builds the parts that all tiles share: walls, pay triggers, price signs, the outline shown before purchase and the wreck shown when
/// broken. The ground and buildings are children of the active model.
/// </summary>
public static class TileFrame
{
    private const float HalfPitch = Tiles.Pitch / 2;
    private const float WallHeight = 3;
    private const int PriceTagSortOrder = 2;

    /// <inheritdoc cref="Build(string, MeshData, Vector3, Transform, Action{WorldSegment}, bool)"/>
    public static WorldSegment Build(
        string id,
        Action<MeshBuilder> ground,
        Vector3 position,
        Transform raft,
        Action<WorldSegment>? setup = null
    ) => Build(id, CachedMesh(ground), position, raft, setup);

    /// <param name="id">The stored id, unique among all rafts.</param>
    /// <param name="ground">The ground mesh, including its decorations.</param>
    /// <param name="position">The tile's centre, relative to the raft.</param>
    /// <param name="raft">The tile's parent.</param>
    /// <param name="setup">Configures the tile, for example its unlock order and content.</param>
    /// <param name="isLand">Whether the tile has a beach instead of rails.</param>
    public static WorldSegment Build(
        string id,
        MeshData ground,
        Vector3 position,
        Transform raft,
        Action<WorldSegment>? setup = null,
        bool isLand = false
    )
    {
        var tile = new SceneObject($"Tile {id}", raft) { Transform = { LocalPosition = position } };
        return tile.Add<WorldSegment>(segment =>
        {
            segment.id = id;
            segment.activeModel = BuildFloor("Active", ground, tile.Transform);
            segment.activeModel.Add<Floater>(f =>
                (f.Size, f.CornerRadius) = isLand
                    ? (new Vector2(Tiles.Pitch + (2 * TileEdges.BeachWidth)), TileEdges.BeachWidth)
                    : (new Vector2(Tiles.Pitch + 0.04f), 0)
            );
            segment.inactiveModel = Shape.CreateObject("Inactive", CachedMesh(TileMarks.Outline), tile.Transform);
            segment.brokenModel = BuildFloor("Broken", CachedMesh(TileMarks.Wreck), tile.Transform);
            AddRails(segment.activeModel, isLand);
            AddWalls(segment.colliders, tile.Transform);
            AddTriggers(segment.triggers, tile.Transform);
            AddPriceSigns(segment);
            AddRepairStation(segment.brokenModel.Transform);
            setup?.Invoke(segment);
        });
    }

    private static SceneObject BuildFloor(string name, MeshData ground, Transform tile)
    {
        var floor = Shape.CreateObject(name, ground, tile);
        floor.Layer = Layers.Of("World");
        floor.Add<BoxCollider>(c =>
        {
            c.Center = new Vector3(0, -0.25f, 0);
            c.Size = new Vector3(Tiles.Pitch, 0.5f, Tiles.Pitch);
        });
        return floor;
    }

    private static void AddWalls(BaseWorldSegment.TileSides walls, Transform tile)
    {
        walls.left = Wall(Side.LEFT);
        walls.right = Wall(Side.RIGHT);
        walls.top = Wall(Side.TOP);
        walls.bottom = Wall(Side.BOTTOM);

        SceneObject Wall(Side side) =>
            CreateAtSide($"Wall {side}", side, HalfPitch, tile)
                .With(wall =>
                    wall.Add<BoxCollider>(c =>
                    {
                        c.Center = new Vector3(0, WallHeight / 2, 0);
                        c.Size = new Vector3(Tiles.Pitch, WallHeight, 0.3f);
                    })
                );
    }

    private static void AddRails(SceneObject floor, bool isLand) =>
        floor.Add<TileRails>(edge =>
        {
            var rails = edge.rails;
            rails.left = Rail(Side.LEFT);
            rails.right = Rail(Side.RIGHT);
            rails.top = Rail(Side.TOP);
            rails.bottom = Rail(Side.BOTTOM);
            if (isLand)
                edge.corners = [.. new[] { 0, 90, 180, 270 }.Select(yaw => BuildCorner(floor.Transform, yaw))];

            SceneObject Rail(Side side) =>
                CreateAtSide($"Rail {side}", side, isLand ? HalfPitch : HalfPitch + 0.05f, floor.Transform)
                    .With(rail =>
                        rail.Add<MeshRenderer>(r =>
                            r.Mesh = isLand ? CachedMesh(static m => TileEdges.Shore(m)) : CachedMesh(static m => TileEdges.Rail(m))
                        )
                    );
        });

    /// <summary>Builds a rounded beach corner. The yaw is measured clockwise from the far right corner.</summary>
    private static SceneObject BuildCorner(Transform floor, float yaw)
    {
        var corner = Shape.CreateObject("Corner", CachedMesh(TileEdges.ShoreCorner), floor);
        corner.Transform.LocalRotation = Angles.Yaw(yaw);
        corner.Transform.LocalPosition = Vector3.Transform(new Vector3(HalfPitch, 0, HalfPitch), corner.Transform.LocalRotation);
        return corner;
    }

    private static void AddTriggers(BaseWorldSegment.TileSides triggers, Transform tile)
    {
        triggers.left = SideTrigger(Side.LEFT);
        triggers.right = SideTrigger(Side.RIGHT);
        triggers.top = SideTrigger(Side.TOP);
        triggers.bottom = SideTrigger(Side.BOTTOM);
        triggers.center = Zone("Trigger Center", Side.CENTER, 0, new Vector2(Tiles.Pitch - 1));

        SceneObject SideTrigger(Side side) =>
            Zone($"Trigger {side}", side, HalfPitch + (PaySpot.Depth / 2), new Vector2(PaySpot.MaxWidth, PaySpot.Depth));

        SceneObject Zone(string name, Side side, float distance, Vector2 size) =>
            CreateAtSide(name, side, distance, tile)
                .With(zone =>
                {
                    zone.Layer = Layers.Of("Zone");
                    zone.Add<BoxCollider>(c =>
                    {
                        c.IsTrigger = true;
                        c.Center = new Vector3(0, 1, 0);
                        c.Size = new Vector3(size.X, 2, size.Y);
                    });
                    zone.Add<WorldSegmentTrigger>();
                });
    }

    /// <summary>An object at a side of the tile whose forward axis points outwards.</summary>
    private static SceneObject CreateAtSide(string name, Side side, float distance, Transform tile)
    {
        var edge = new SceneObject(name, tile);
        edge.Transform.LocalRotation = Angles.Yaw(
            side switch
            {
                Side.LEFT => 270,
                Side.RIGHT => 90,
                Side.BOTTOM => 180,
                _ => 0,
            }
        );
        edge.Transform.LocalPosition = Vector3.Transform(new Vector3(0, 0, distance), edge.Transform.LocalRotation);
        return edge;
    }

    private static void AddPriceSigns(WorldSegment tile)
    {
        var outline = tile.inactiveModel.Transform;
        tile.uiUnlockMoney = BuildPriceTag(outline, "coin", out tile.uiUnlockMoneyIcon, out tile.uiUnlockMoneyCost);
        tile.uiUnlockTiles = BuildLockSign(outline, out tile.uiUnlockTileIcon, out tile.uiUnlockTileCost);
        tile.uiUnlockMoney.Add<PriceSign>();
        tile.uiUnlockMoneySpecial = Icons.Of("gift");
        tile.uiUnlockTileSpecial = Icons.Of("gift");
    }

    private static void AddRepairStation(Transform wreck)
    {
        var station = new SceneObject("Repair", wreck) { Layer = Layers.Of("Zone") };
        station.Add<BoxCollider>(c =>
        {
            c.IsTrigger = true;
            // The player still stands here once the tile is whole, and must not start to pay for the next one.
            c.Size = new Vector3(2 * PaySpot.MaxCenterZoneRadius, 2, 2 * PaySpot.MaxCenterZoneRadius);
        });
        var repair = station.Add<RepairWorldSegment>(r =>
        {
            r.health = station.Add<Health>();
            r.repairCostUI = BuildPriceTag(station.Transform, "hammer", out _, out r.repairCostAmountLeft);
            // Without a background, the dark hammer icon would be hard to see on the planks.
            r.repairCostAmountLeft.TextLook = Style.Number;
            r.repairCostAmountLeft.ParentElement!.WithLook(Style.Pill).Padded((20, 6, 32, 6));
            r.repairCostUI.SetActive(true);
        });
        RepairHint.Build(repair);
    }

    /// <summary>Builds a price tag, which is drawn on top of the world so that no roof hides it.</summary>
    private static SceneObject BuildPriceTag(Transform parent, string iconName, out Image icon, out Label text)
    {
        var content = Row(
                Picture(Icons.Of(iconName), 92).Out(out icon),
                Text("", Style.Title).With(static t => t.Wraps = false).Out(out text)
            )
            .Spaced(6);
        var sign = Widget.Sign(parent, new Vector3(0, 0.2f, 0), content).With(static s => s.SortOrder = PriceTagSortOrder).Object;
        sign.Add<RiseOverPlayer>(r => r.Content = content);
        sign.SetActive(false);
        return sign;
    }

    /// <summary>
    /// Builds the lock sign, flat on the water. The number is at the far end, so that a building in front hides at most the icon.
    /// </summary>
    private static SceneObject BuildLockSign(Transform outline, out Image icon, out Label text)
    {
        var content = Column(
                Text("", Style.Title, TextAlign.Center).With(t => t.Wraps = false).Out(out text),
                Picture(Icons.Of("lock"), 130).Out(out icon)
            )
            .Aligned(Justify.Center, Align.Center);
        var sign = Widget.Sign(outline, new Vector3(0, 0.3f, 0), content, liesFlat: true).Object;
        sign.SetActive(false);
        return sign;
    }

    private static MeshData CachedMesh(Action<MeshBuilder> recipe) => MeshCache.Get(recipe.Method, () => Shape.Of(recipe));
}
