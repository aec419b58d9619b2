/*
 * Sets up the canvas for location markers and the template from which a marker is made. Build
 * creates the canvas and hands the template to UILocationMarkers; the template's function builds a
 * plate with an icon above two lines of text and passes these parts to a UILocationMarker.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>The markers that point to visitors. They are drawn above the world and below the HUD.</summary>
public static class Markers
{
    /// <summary>
    /// A negative sort order puts this canvas beneath those with order 0 or more.
    /// </summary>
    private const int BelowHud = -10;

    private static readonly BoxLook plateLook = Style.Pill with { BorderWidth = 8 };

    private static readonly Template marker = new(
        "Marker",
        static () =>
        {
            var root = Make<UiElement>("Marker").At(Anchors.Center);
            root.Put(
                    Column(
                        Stack(Picture(Icons.Of("alert"), 100).Out(out var icon))
                            .Sized(140, 140)
                            .WithLook(plateLook)
                            .Out(out var plate)
                            .With(static p => p.AlignSelf = Align.Center),
                        Text("", Style.Subtitle, TextAlign.Center).With(static t => t.Wraps = false).Out(out var message),
                        Text("", Style.Subtitle, TextAlign.Center).With(static t => t.Wraps = false).Out(out var distance)
                    )
                )
                .At(Anchors.Center)
                .Hidden()
                .Out(out var shown);
            // The component is on the root, while baseObject is the child that starts hidden.
            // Hiding the child therefore leaves the component itself active.
            return root
                .Object.Add<UILocationMarker>(m =>
                {
                    m.baseObject = shown.Object;
                    m.icon = icon;
                    m.background = plate;
                    m.message = message;
                    m.distance = distance;
                })
                .Object;
        }
    );

    public static void Build()
    {
        var canvas = Make<Canvas>("Markers");
        canvas.SortOrder = BelowHud;
        canvas.Object.Add<UILocationMarkers>(static m => m.marker = marker);
    }
}
