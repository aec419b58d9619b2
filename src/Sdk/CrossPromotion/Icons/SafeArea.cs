using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>
/// Keeps its content inside the screen's safe area. Canvases already pad for that area, so the margins compensate only for the part of the
/// parent that extends beyond it.
/// </summary>
public sealed class SafeArea : UiElement
{
    public SafeArea()
    {
        Grow = 1;
        Shrink = 1;
    }

    protected override void OnLateFrame()
    {
        if (Canvas is not { Kind: CanvasKind.Screen } canvas || ParentElement is not { } parent)
            return;
        var bounds = new UiRect(-parent.Pivot * parent.Size, parent.Size).Inset(parent.Padding);
        var low = parent.Transform.TransformPoint(new Vector3(bounds.Corner, 0));
        var high = parent.Transform.TransformPoint(new Vector3(bounds.Right, bounds.Top, 0));
        var safe = UiInput.SafeArea;
        var screen = Host.Current.Platform.Window.Size;
        Margin = new Edges(
            RequiredMargin(safe.Left, low.X),
            RequiredMargin(safe.Top, screen.Y - high.Y),
            RequiredMargin(safe.Right, screen.X - high.X),
            RequiredMargin(safe.Bottom, low.Y)
        );

        float RequiredMargin(float inset, float distanceToEdge) => MathF.Round(Math.Max(0, inset - distanceToEdge) / canvas.PixelsPerUnit);
    }
}
