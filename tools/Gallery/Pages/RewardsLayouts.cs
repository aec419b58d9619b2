/*
 * Shows the two layout helpers at work in one panel, under a heading each. Build first shows an
 * empty column and a grid of four cells, then attaches a NumberedList to the column and a
 * GridScaler to the grid. The list creates its cards from a template, and NumberedItem writes each
 * card's caption.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using KyrraSDK.UI;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Gallery.Pages;

/// <summary>The rewards client's layout helpers that no screen uses: a list, and a grid that scales with the window.</summary>
public static class RewardsLayouts
{
    public static void Build()
    {
        var list = Column().Spaced(Style.SmallGap);
        var grid = Grid(2, [.. Enumerable.Range(1, 4).Select(static number => Card($"Cell {number}"))])
            .Spaced(Style.Gap)
            .With(static g => g.CellSize = new Vector2(100, 140));
        PreviewScene.ShowElement(
            Column(Text("BaseUIList", Style.Heading), list, Text("GridScaler", Style.Heading), grid)
                .WithLook(Style.Panel)
                .Padded(Style.PanelPadding)
                .Spaced(Style.Gap)
        );
        var item = new Template("Item", static () => Card("").Object.Add<NumberedItem>().Object);
        // The template has to be set before RefreshList, which passes it to AddCards. The column
        // stays empty until this call.
        list.Object.Add<NumberedList>(l =>
            {
                l.templateItem = item;
                l.rebuildCanvasOnRefresh = true;
            })
            .RefreshList();
        grid.Object.Add<GridScaler>(static scaler =>
        {
            // Scales the cells by the width relative to 720 x 1280, starting from the cell size of
            // 100 x 140 set above.
            scaler.scaleOnWidth = true;
            scaler.relativeSize = new Vector2(720, 1280);
        });
    }

    private static UiElement Card(string text) => Stack(Text(text, Style.Heading)).WithLook(Style.Card).Padded(Style.Gap);

    private sealed class NumberedItem : BaseUIItem
    {
        public int Number { get; set; }

        /// <summary>
        /// Builds the caption from Number, so a new number shows only after another call.
        /// </summary>
        public override void Refresh() => Get<UiElement>()!.Caption = $"Item {Number}";
    }

    private sealed class NumberedList : BaseUIList
    {
        public override void RefreshList()
        {
            // The base call comes first and OnRefreshed last, so that the end of the refresh is
            // reported when the cards exist.
            base.RefreshList();
            items.AddCards(
                templateItem,
                Transform,
                Enumerable.Range(1, 3),
                static (item, number) =>
                {
                    ((NumberedItem)item).Number = number;
                    // Number is assigned before this call, which gives the captions "Item 1" to
                    // "Item 3".
                    item.Refresh();
                }
            );
            OnRefreshed();
        }
    }
}
