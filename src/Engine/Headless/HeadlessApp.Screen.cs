using System.Numerics;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;

namespace Driftrow.Engine.Headless;

public sealed partial class HeadlessApp
{
    /// <inheritdoc cref="Ui.ScreenText"/>
    public string ScreenText => Ui.ScreenText.Read();

    /// <summary>Presses what reads or is named so, as a player's pointer would.</summary>
    public void ClickOn(string text) => Click(Ui.ScreenText.PlaceOf(text));

    /// <summary>Presses one of several things that read alike.</summary>
    public void ClickOn(UiElement element) => Click(Ui.ScreenText.PlaceOf(element));

    /// <summary>Clicks where the main camera shows a point of the world.</summary>
    public void ClickOn(Vector3 place)
    {
        var camera = Camera.Main ?? throw new InvalidOperationException("No camera shows the world.");
        var seen = camera.WorldToScreen(place);
        Click(new Vector2(seen.X, seen.Y));
    }
}
