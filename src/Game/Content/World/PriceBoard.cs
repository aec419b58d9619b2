/*
 * Assembles a board from a leg and a slate sign, then registers the sign's column with the stall.
 * The column starts empty: Build adds no prices itself but passes the stall a row template and the
 * transform to lay rows out in. Each call adds one more entry to the stall's salePriceTemplates,
 * so a stall with two boards has an entry for each.
 */
using Driftrow.Content.Models;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>Builds the blackboard beside a market stall that lists its prices.</summary>
internal static class PriceBoard
{
    private static readonly TextLook chalk = Style.Heading with { Color = Palette.White };
    private static readonly BoxLook slate = new()
    {
        Fill = Color.Hex(0x3A4A45),
        Radius = 14,
        BorderWidth = 10,
        BorderColor = Palette.Post,
    };

    private static readonly Template rowTemplate = new(
        "Price",
        static () =>
        {
            // The icon and amount start blank; UIInventoryDisplayItem below holds the references
            // through which they can be filled in.
            var row = Row(Picture(null, 52).Out(out var icon), Text("", chalk).With(static t => t.Wraps = false).Out(out var amount))
                .Spaced(8);
            return row
                .Object.Add<UIInventoryDisplayItem>(item =>
                {
                    item.icon = icon;
                    item.amount = amount;
                })
                .Object;
        }
    );

    /// <param name="stall">The stall that the board is added to.</param>
    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    public static SceneObject Build(SaleBuilding stall, int side)
    {
        // The side also scales the offset: -1 gives x = -1.65 and 1 gives x = 1.65, so other
        // values would shift the board.
        var board = new SceneObject(side < 0 ? "Left Board" : "Right Board", stall.Transform)
        {
            Transform = { LocalPosition = new Vector3(side * 1.65f, 0, -0.75f) },
        };
        // The fixed cache key lets boards share one leg mesh.
        Shape.CreateObject(
            "Leg",
            MeshCache.Get(
                "board leg",
                () => Shape.Of(static mesh => mesh.Slab(Vector3.Zero, new Vector3(0.1f, 0.6f, 0.1f), Palette.Post, 0.02f))
            ),
            board.Transform
        );
        var rows = Column().WithLook(slate).Padded((20, 16)).Spaced(4);
        Widget.Sign(board.Transform, new Vector3(0, 1, 0), rows);
        stall.salePriceTemplates.Add(new SaleBuilding.saleBlackBoards { item = rowTemplate, layoutGroup = rows.Transform });
        return board;
    }
}
