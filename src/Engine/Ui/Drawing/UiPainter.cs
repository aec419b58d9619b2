/*
 * Records the boxes, pictures and texts of an element tree into one of two frames that swap roles
 * at each step. BeginStep must run before the step's Record calls. Record walks the tree depth
 * first, sets the fields that describe the element being drawn, and lets the element call Box,
 * Picture and Text, which append items through Add. Each element remembers the range of its items,
 * so that the next step can pair them up for interpolation.
 */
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
    private CanvasProjection projection;
    private DrawItemRange previousRange;
    private Matrix3x2 toScreen;
    private float depth;
    private float alpha;
    private int clip;
    private bool isGrey;
    private int firstItem;
    private int step;

    /// <summary>
    /// The lowest bit of the step selects the frame: in step 5 the current one is frames[1] and the
    /// previous one is frames[0].
    /// </summary>
    internal UiFrame CurrentFrame => frames[step & 1];

    internal UiFrame PreviousFrame => frames[(step + 1) & 1];

    internal void BeginStep()
    {
        // The step must advance before the clearing, which then empties the frame of two steps ago
        // instead of the one needed for interpolation.
        step++;
        CurrentFrame.Clear();
    }

    /// <summary>Records a whole canvas, or an element with a <see cref="SortingOverride"/>.</summary>
    internal void Record(UiElement root, CanvasProjection view, float parentAlpha = 1)
    {
        projection = view;
        clip = -1;
        Record(root, parentAlpha);
    }

    /// <summary>Draws a rounded box.</summary>
    public void Box(UiRect area, BoxLook look)
    {
        if (look.IsVisible && area is { Width: > 0, Height: > 0 })
            Add(look, area, Color.White);
    }

    /// <summary>Draws a sprite, either stretched over the area or fitted into it with its aspect ratio kept.</summary>
    public void Picture(UiRect area, Sprite sprite, Color tint, bool preservesAspect = true, float fill = 1, FillFrom from = FillFrom.Left)
    {
        if (preservesAspect)
            area = Fit(area, sprite);
        // The reference points into the frame's list, so the fields must be set before another
        // item is added, which could move the storage.
        ref var item = ref Add(sprite, area, tint);
        item.Fill = fill;
        item.FillFrom = from;
    }

    /// <summary>Draws laid-out text, starting at the area's upper left corner.</summary>
    public void Text(UiRect area, TextBlock text, TextLook look, int visibleGlyphs = int.MaxValue)
    {
        if (text.Glyphs.Count == 0)
            return;
        ref var item = ref Add(text, area, Color.White);
        item.TextLook = look;
        item.VisibleGlyphs = visibleGlyphs;
    }

    private static UiRect Fit(UiRect area, Sprite sprite)
    {
        // The smaller ratio makes the sprite fit both ways: a 50 by 50 sprite in a 200 by 100 area
        // gets scale 2 and is centred at 100 by 100.
        var scale = Math.Min(area.Width / sprite.Width, area.Height / sprite.Height);
        var size = new Vector2(sprite.Width, sprite.Height) * scale;
        return new UiRect(area.Center - (size / 2), size);
    }

    private void Record(UiElement element, float parentAlpha)
    {
        var opacity = parentAlpha * element.Alpha * (element.Interactable ? 1 : element.LockedAlpha);
        // The children are skipped too, as their opacity is a product with this one. LastDrawRange
        // keeps its old step, so an element that reappears later doesn't glide in from its former
        // place.
        if (opacity < 0.002f)
            return;
        var pose = element.Transform.LocalToWorld;
        var localToScreen = projection.LocalToScreen(pose);
        var isOutside = IsOutside(element, localToScreen);
        // An element that clips confines the children recorded below, so the whole branch can go.
        // Otherwise children may reach into view and are still visited.
        if (isOutside && element.Clips)
            return;
        toScreen = localToScreen;
        depth = projection.DepthOf(pose);
        alpha = opacity;
        previousRange = element.LastDrawRange;
        firstItem = CurrentFrame.Items.Count;
        // Indices are only valid for the directly preceding step. The default range has a count of
        // 0, which leaves new items unpaired.
        if (previousRange.Step != step - 1)
            previousRange = default;
        var isDrawn = !isOutside && element.IsActiveAndEnabled;
        // The box is added before the element's own clip takes effect, so its border and shadow
        // aren't cut off by it.
        if (isDrawn)
            Box(element.Area, element.Look);
        var outer = clip;
        var newClip = CurrentFrame.Clips.Count;
        if (element.Clips)
        {
            var inner = element.Area.Inset(element.Look.BorderWidth);
            clip = CurrentFrame.AddClip(Bounds(inner, localToScreen), outer, previousRange.Step > 0 ? previousRange.Clip : -1);
        }

        if (isDrawn)
            Draw(element);
        // The range is stored before the children add their items and overwrite firstItem.
        element.LastDrawRange = new DrawItemRange(step, firstItem, CurrentFrame.Items.Count - firstItem, newClip);
        var wasGrey = isGrey;
        // Greying starts with the children, since the element itself has been drawn already, and
        // is inherited by all levels below.
        isGrey |= element.GreysOutChildren;
        foreach (var part in element.ChildElements)
        {
            if (!part.HasSortingOverride)
                Record(part, opacity);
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

    private ref UiItem Add(object content, UiRect area, Color tint)
    {
        // Items are paired by order. With a previous range of First 10 and Count 2, the second
        // item gets index 11 and a third gets -1.
        var part = CurrentFrame.Items.Count - firstItem;
        var previousIndex = part < previousRange.Count ? previousRange.First + part : -1;
        return ref CurrentFrame.Add(
            new UiItem
            {
                Content = content,
                Area = area,
                Tint = tint,
                ToScreen = toScreen,
                Depth = depth,
                Alpha = alpha,
                ClipIndex = clip,
                PreviousIndex = previousIndex,
                Fill = 1,
                IsGrey = isGrey,
            }
        );
    }

    /// <summary>Whether the element is outside the current clip rectangle, with a margin for content that overflows it.</summary>
    private bool IsOutside(UiElement element, in Matrix3x2 localToScreen)
    {
        if (clip < 0)
            return false;
        const float Margin = 60;
        var (min, max) = Bounds(element.Area.Inset(-Margin), localToScreen);
        var visible = CurrentFrame.Clips[clip];
        return min.X > visible.Max.X || min.Y > visible.Max.Y || max.X < visible.Min.X || max.Y < visible.Min.Y;
    }

    private static (Vector2 Min, Vector2 Max) Bounds(UiRect area, in Matrix3x2 localToScreen)
    {
        // All four corners are needed, because a rotation or the flipped y axis can make any of
        // them the outermost.
        var a = Vector2.Transform(area.Corner, localToScreen);
        var b = Vector2.Transform(new Vector2(area.Right, area.Y), localToScreen);
        var c = Vector2.Transform(new Vector2(area.X, area.Top), localToScreen);
        var d = Vector2.Transform(new Vector2(area.Right, area.Top), localToScreen);
        return (Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }
}
