/*
 * Builds the merge demo: the item kinds, a board of cells with tiles above them, the order card
 * and some scenery. Build registers the kinds in the ItemDatabase before it creates the canvas,
 * because tiles and orders look items up there by id. Board pairs a grid of fixed cells with a
 * separate layer in which UIItemSlotGrid places tiles made by MergeTile.Build. After that, the
 * components on these objects run the game.
 */
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Scenes;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.Merge;

/// <summary>The merge kit's demo: the player merges sea creatures and delivers them, and each order unlocks more cells.</summary>
internal static class MergeScene
{
    private const int Columns = 4;
    private const int Cells = 24;

    /// <summary>
    /// The position in this list sets the id, starting at "1". MergeOrders asks for "4" and "5",
    /// MergeChest spawns "1" and "2", and MergeTile has a tint for each number up to 5, so a longer
    /// or shorter chain needs changes there too.
    /// </summary>
    private static readonly (string Name, string Icon)[] chain =
    [
        ("Starfish", "starfish"),
        ("Fish", "fish"),
        ("Crab", "crab"),
        ("Octopus", "octopus"),
        ("Pearl", "pearl"),
    ];

    /// <summary>
    /// The fill is transparent, so only the border covers the selected tile.
    /// </summary>
    private static readonly BoxLook frame = new()
    {
        Fill = Color.White.WithAlpha(0),
        Radius = 44,
        BorderWidth = 12,
        BorderColor = Style.Deep,
    };

    public static void Build()
    {
        KitScene.BuildEnvironment(new Vector3(0, 15, -10), Vector3.Zero);
        Scenery();
        new SceneObject("Items").Add<ItemDatabase>(static database => database.items = Kinds());
        Make<Canvas>("Merge")
            .WithChildren(
                Column(
                        Text("Tide Pool", Style.Title, TextAlign.Center),
                        MergeOrders.Build(),
                        Board(),
                        Text("Drag two alike together. Tap the gift twice for more.", Style.Subtitle, TextAlign.Center)
                            .With(static t => t.Wraps = false)
                    )
                    .Spaced(Style.Gap)
                    .Aligned(Justify.Center, Align.Center),
                Make<Image>("Selection").WithLook(frame).With(static image => image.Object.Add<UIItemSelectionIcon>())
            );
    }

    /// <summary>
    /// Each kind holds the id of the next one as its merge result: index 0 has id "1" and merges
    /// into "2". The last index, 4, has no next kind to name.
    /// </summary>
    private static List<BaseItem> Kinds() =>
        [
            .. chain.Select(
                static (kind, index) =>
                    new BaseItem
                    {
                        id = $"{index + 1}",
                        name = kind.Name,
                        icon = Icons.Of(kind.Icon),
                        mergeItemID = index + 1 < chain.Length ? $"{index + 2}" : "",
                    }
            ),
            new MergeChest
            {
                id = "chest1",
                name = "Gift",
                description = "Gives small sea creatures.",
                icon = Icons.Of("gift"),
            },
        ];

    private static UiElement Board()
    {
        var cells = Grid(Columns, [.. Enumerable.Range(0, Cells).Select(static _ => Cell())]).Named("Cells");
        // Tiles live in their own layer after the cells, so they are drawn above every cell and
        // not only above their own.
        var tiles = Stack().Named("Tiles").Filling();
        // Finds the scaler on this object and overwrites its targetCells in every frame, so a
        // count set on the scaler here would not last. A canvas 1000 wide gives 1000 / 217 rounded
        // up, which is 5.
        cells.Object.Add<CellSizeLimit>();
        cells.Object.Add<UIGridScaler>();
        cells.Object.Add<UIItemSlotGrid>(grid =>
        {
            grid.itemSlotTemplate = new Template("Tile", MergeTile.Build);
            grid.slotsContainer = tiles.Transform;
        });
        return Stack(cells, tiles).Named("Board").WithLook(Style.Panel).Padded(26);
    }

    /// <summary>
    /// The hollow has the same margin as a tile's plate, so a tile covers it exactly.
    /// </summary>
    private static UiElement Cell() =>
        Stack(Make<UiElement>("Hollow").WithLook(MergeTile.CellLook).Filling(MergeTile.Margin))
            .Named("Cell")
            .With(static cell => cell.Object.Add<GridSlot>());

    /// <summary>Builds the scenery that is visible beside the board in a wide window.</summary>
    private static void Scenery()
    {
        Sea.Rock(10.5f, 4.5f, radius: 1.8f);
        Sea.Rock(12.6f, 2.6f, radius: 0.9f);
        Sea.Rock(-9, -5, radius: 1);
        // Prop places models at deck height, so the boat is shifted to just above the sea level
        // afterwards.
        KitScene.Prop(static m => Seaside.Boat(m), null, x: 9, z: -3, yaw: 35).Transform.Position += new Vector3(0, Sea.Level + 0.1f, 0);
        var raft = KitScene.Raft(columns: 1, rows: 1);
        // The palm and the sailor are placed relative to the raft: the sailor's x of 0.5 ends up
        // at -10 in the scene.
        raft.Position = new Vector3(-10.5f, 0, 1.5f);
        KitScene.Prop(static m => Palms.Palm(m, 3.2f), raft, x: -1, z: 1.1f);
        KitScene.Animal(Models.Animals.AnimalCatalog.Sailor, raft, new Vector3(0.5f, 0, -0.6f), yaw: 150);
    }
}
