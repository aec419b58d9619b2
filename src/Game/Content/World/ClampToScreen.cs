namespace Driftrow.Content.World;

/// <summary>Moves a text above somebody near the edge of the window so far inwards that it can be read.</summary>
internal sealed class ClampToScreen : Component
{
    /// <summary>Between the text and the edge: the width of the HUD's buttons, which lie above it.</summary>
    private const float Edge = 165;

    /// <summary>So much of it stays above the speaker.</summary>
    private const float Hold = 30;

    protected override void OnLateFrame()
    {
        var text = Get<UiElement>()!;
        var half = text.Size.X / 2;
        var moved = text.Position.X;
        var (left, right) = (text.ToScreen(new Vector2(-half - moved, 0)).X, text.ToScreen(new Vector2(half - moved, 0)).X);
        var perUnit = (right - left) / (2 * half);
        if (perUnit is not > 0) return;
        var edge = Edge * (UIHudScreen.instance?.Get<Canvas>()?.PixelsPerUnit ?? 0);
        var beyond = Math.Max(0, edge - left) - Math.Max(0, right + edge - Host.Current.Platform.Window.Size.X);
        text.Position = new Vector2(Math.Clamp(beyond / perUnit, Hold - half, half - Hold), 0);
    }
}
