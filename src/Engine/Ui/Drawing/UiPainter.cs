using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// Records what elements draw after each step. Coordinates are local to the element: canvas units, origin at the pivot, y up. The previous
/// step's items are kept for interpolation.
/// </summary>
public sealed class UiPainter
{
    private readonly UiFrame[] frames = [new(), new()];
    private CanvasProjection map;
    private DrawItemIndex past;
    private Matrix3x2 place;
    private float deep;
    private float alpha;
    private int clip;
    private bool isGrey;
    private int first;
    private int step;

    internal UiFrame Now => frames[step & 1];

    internal UiFrame Past => frames[(step + 1) & 1];

    internal void BeginStep()
    {
        step++;
        Now.Clear();
    }

    /// <summary>Records a whole canvas, or an element with a <see cref="SortingOverride"/>.</summary>
    internal void Show(UiElement root, CanvasProjection view, float parentAlpha = 1)
    {
        map = view;
        clip = -1;
        Show(root, parentAlpha);
    }

    /// <summary>Draws a rounded box.</summary>
    public void Box(UiRect area, BoxLook look)
    {
        if (look.IsVisible && area is { Width: > 0, Height: > 0 })
            Add(look, area, Color.White);
    }

    /// <summary>Draws a sprite, either stretched over the area or fitted into it with its aspect ratio kept.</summary>
    public void Picture(UiRect area, Sprite sprite, Color tint, bool keepsShape = true, float fill = 1, FillFrom from = FillFrom.Left)
    {
        if (keepsShape)
            area = Fit(area, sprite);
        ref var item = ref Add(sprite, area, tint);
        item.Fill = fill;
        item.From = from;
    }

    /// <summary>Draws laid-out text, starting at the area's upper left corner.</summary>
    public void Text(UiRect area, TextBlock text, TextLook look, int letters = int.MaxValue)
    {
        if (text.Letters.Count == 0)
            return;
        ref var item = ref Add(text, area, Color.White);
        item.TextLook = look;
        item.Letters = letters;
    }

    private static UiRect Fit(UiRect area, Sprite sprite)
    {
        var scale = Math.Min(area.Width / sprite.Width, area.Height / sprite.Height);
        var size = new Vector2(sprite.Width, sprite.Height) * scale;
        return new UiRect(area.Center - (size / 2), size);
    }

    private void Show(UiElement element, float around)
    {
        var strength = around * element.Alpha * (element.Interactable ? 1 : element.LockedAlpha);
        if (strength < 0.002f)
            return;
        var pose = element.Transform.LocalToWorld;
        var own = map.Of(pose);
        if (IsOutside(element, own))
            return;
        place = own;
        deep = map.DepthOf(pose);
        alpha = strength;
        past = element.ShownAt;
        first = Now.Items.Count;
        if (past.Step != step - 1)
            past = default;
        if (element.IsActiveAndEnabled)
        {
            Box(element.Area, element.Look);
            Draw(element);
        }

        element.ShownAt = new DrawItemIndex(step, first, Now.Items.Count - first, Now.Clips.Count);
        var outer = clip;
        if (element.Clips)
            clip = Now.AddClip(Bounds(element.Area, own), outer, past.Step > 0 ? past.Clip : -1);
        var wasGrey = isGrey;
        isGrey |= element.GreysInside;
        foreach (var part in element.Parts)
        {
            if (!part.IsSortedApart)
                Show(part, strength);
        }

        clip = outer;
        isGrey = wasGrey;
    }

    /// <summary>Draws one element. An exception is logged, so that the other elements are still drawn.</summary>
    private void Draw(UiElement element)
    {
        try
        {
            element.Draw(this);
        }
        catch (Exception error)
        {
            EngineLog.Exception(error, element);
        }
    }

    private ref UiItem Add(object what, UiRect area, Color tint)
    {
        var part = Now.Items.Count - first;
        var before = part < past.Count ? past.First + part : -1;
        return ref Now.Add(
            new UiItem
            {
                What = what,
                Area = area,
                Tint = tint,
                Place = place,
                Depth = deep,
                Alpha = alpha,
                Clip = clip,
                Before = before,
                Fill = 1,
                IsGrey = isGrey,
            }
        );
    }

    /// <summary>Whether the element is outside the current clip rectangle, with a margin for content that overflows it.</summary>
    private bool IsOutside(UiElement element, in Matrix3x2 own)
    {
        if (clip < 0)
            return false;
        const float Room = 60;
        var (min, max) = Bounds(element.Area.Inset(-Room), own);
        var visible = Now.Clips[clip];
        return min.X > visible.Max.X || min.Y > visible.Max.Y || max.X < visible.Min.X || max.Y < visible.Min.Y;
    }

    private static (Vector2 Min, Vector2 Max) Bounds(UiRect area, in Matrix3x2 own)
    {
        var a = Vector2.Transform(area.Corner, own);
        var b = Vector2.Transform(new Vector2(area.Right, area.Y), own);
        var c = Vector2.Transform(new Vector2(area.X, area.Top), own);
        var d = Vector2.Transform(new Vector2(area.Right, area.Top), own);
        return (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
