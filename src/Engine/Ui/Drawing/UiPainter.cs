using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Takes what an element shows, in the element's own space: units, the origin at its pivot, y upwards. It ends up in the
/// <see cref="UiDrawList"/> as plain data.
/// </summary>
public sealed class UiPainter
{
    public void Box(UiRect area, BoxLook look)
    {
    }

    public void Picture(UiRect area, Sprite sprite, Color tint, bool keepsShape, float fill = 1, FillFrom from = FillFrom.Left)
    {
    }
}
