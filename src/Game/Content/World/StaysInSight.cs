namespace Driftrow.Content.World;

/// <summary>Moves a text above somebody near the edge of the window so far inwards that it can be read.</summary>
internal sealed class StaysInSight : Component
{
    /// <summary>Pixels between the text and the edge.</summary>
    private const float Edge = 8;

    /// <summary>So much of it stays above the speaker.</summary>
    private const float Hold = 70;

    protected override void OnLateFrame()
    {
        var text = Get<UiElement>()!;
        var half = text.Size.X / 2;
        var moved = text.Position.X;
        var (left, right) = (text.ToScreen(new Vector2(-half - moved, 0)).X, text.ToScreen(new Vector2(half - moved, 0)).X);
        var perUnit = (right - left) / (2 * half);
        if (perUnit is not > 0) return;
        var beyond = Math.Max(0, Edge - left) - Math.Max(0, right + Edge - Host.Current.Borders.Window.Size.X);
        text.Position = new Vector2(Math.Clamp(beyond / perUnit, Hold - half, half - Hold), 0);
    }
}
