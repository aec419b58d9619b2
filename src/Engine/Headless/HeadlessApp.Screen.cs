using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Driftrow.Engine.Headless;

public sealed partial class HeadlessApp
{
    /// <inheritdoc cref="Ui.ScreenText"/>
    public string ScreenText => Ui.ScreenText.Read();

    /// <summary>Clicks the control with this text or name.</summary>
    public void ClickOn(string text) => Click(Ui.ScreenText.PositionOf(text));

    /// <summary>Clicks a specific element, for when several have the same text.</summary>
    public void ClickOn(UiElement element) => Click(Ui.ScreenText.PositionOf(element));

    /// <summary>Clicks the screen position of a world point, as seen by the main camera.</summary>
    public void ClickOn(Vector3 worldPosition)
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("No camera shows the world.");
        var screenPosition = camera.WorldToScreen(worldPosition);
        Click(new Vector2(screenPosition.X, screenPosition.Y));
    }
}
