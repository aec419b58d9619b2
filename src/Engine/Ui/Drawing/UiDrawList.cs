/*
 * Turns the items that a UiPainter recorded into shader-ready quads, grouped into batches. Compose
 * walks the current frame in recording order, moves a copy of each item towards its counterpart in
 * the previous frame, resolves its clip rectangle and passes it to the method for its content
 * type. Those methods fill in a quad and hand it to Add, which extends the last batch or starts a
 * new one. Both lists are rebuilt by each Compose, whereas the glyph atlas persists and gains
 * glyphs as text is added.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>The UI as a list of quads in drawing order, interpolated between the last two steps.</summary>
public sealed class UiDrawList
{
    private const float GreyedAlpha = 0.65f;

    /// <summary>
    /// Left, top, right and bottom in pixels, so wide that the shader can use the same clip test
    /// for items without a clip.
    /// </summary>
    private static readonly Vector4 noClip = new(-1e6f, -1e6f, 1e6f, 1e6f);

    private readonly List<UiQuad> quads = [];
    private readonly List<UiBatch> batches = [];
    private readonly GlyphAtlas atlas = new();

    /// <summary>
    /// The span points into the list's own storage, so it must be fetched again after Compose,
    /// which clears and refills that list.
    /// </summary>
    public ReadOnlySpan<UiQuad> Quads => CollectionsMarshal.AsSpan(quads);

    /// <summary>The ranges of quads that can each be drawn in one call.</summary>
    public IReadOnlyList<UiBatch> Batches => batches;

    /// <summary>The atlas that the glyph quads refer to.</summary>
    public GlyphAtlas Atlas => atlas;

    /// <param name="blend">The interpolation factor between the last two steps, from 0 to 1.</param>
    internal void Compose(UiPainter painter, float blend)
    {
        quads.Clear();
        batches.Clear();
        var current = painter.CurrentFrame;
        var previous = painter.PreviousFrame;
        foreach (ref readonly var latest in CollectionsMarshal.AsSpan(current.Items))
        {
            // Blending works on a copy. The recorded item must keep its true end position, because
            // it becomes the starting point of the blend in the next step.
            var item = latest;
            if (item.PreviousIndex >= 0 && item.PreviousIndex < previous.Items.Count)
                Blend(ref item, previous.Items[item.PreviousIndex], blend);
            var clip = item.ClipIndex < 0 ? noClip : Blend(current.Clips[item.ClipIndex], previous, blend);
            switch (item.Content)
            {
                case BoxLook look:
                    AddBox(item, look, clip);
                    break;
                case Sprite sprite:
                    AddPicture(item, sprite, clip);
                    break;
                case TextBlock text:
                    AddText(item, text, clip);
                    break;
            }
        }
    }

    private static void Blend(ref UiItem item, in UiItem previous, float blend)
    {
        // Items are paired by their position within an element's drawing, so a pair may hold
        // different kinds of content, and then the latest state is shown as it is. The same goes
        // for a jump of more than about 0.316 of the window's diagonal (the square root of 0.1),
        // which is some 697 pixels in a window of 1920 by 1080.
        if (
            !previous.Content.GetType().Equals(item.Content.GetType())
            || IsTeleport(previous.ToScreen.Translation, item.ToScreen.Translation)
        )
            return;
        item.ToScreen = Matrix3x2.Lerp(previous.ToScreen, item.ToScreen, blend);
        item.Alpha = float.Lerp(previous.Alpha, item.Alpha, blend);
        item.Fill = float.Lerp(previous.Fill, item.Fill, blend);
        item.Tint = Color.Lerp(previous.Tint, item.Tint, blend);
        // A text's area is not interpolated, because its glyphs are laid out for the latest area.
        if (item.Content is TextBlock)
            return;
        item.Area = new UiRect(
            Vector2.Lerp(previous.Area.Corner, item.Area.Corner, blend),
            Vector2.Lerp(previous.Area.Size, item.Area.Size, blend)
        );
    }

    private static Vector4 Blend(UiClip clip, UiFrame previous, float blend)
    {
        var (min, max) = (clip.Min, clip.Max);
        if (clip.PreviousIndex >= 0 && clip.PreviousIndex < previous.Clips.Count)
        {
            var before = previous.Clips[clip.PreviousIndex];
            // Only the upper left corner decides about a jump, so a clip that merely grows to the
            // right or downwards is still interpolated.
            if (!IsTeleport(before.Min, min))
                (min, max) = (Vector2.Lerp(before.Min, min, blend), Vector2.Lerp(before.Max, max, blend));
        }

        return new Vector4(min, max.X, max.Y);
    }

    /// <summary>Whether a move is too long to be a drag or an animation, and so should not be interpolated.</summary>
    private static bool IsTeleport(Vector2 from, Vector2 to) =>
        Vector2.DistanceSquared(from, to) > Host.Current.Platform.Window.Size.LengthSquared() * 0.1f;

    private void AddBox(in UiItem item, BoxLook look, Vector4 clip)
    {
        var quad = CreateQuad(item, item.Area, clip, look.Highlight);
        // The shader reads these four numbers by position, so their order must match the
        // description of UiQuad.Shape.
        quad.Shape = new Vector4(look.Radius, look.BorderWidth, look.ShadowBlur, look.ShadowOffset);
        quad.Top = Packed(look.Top, item.Alpha);
        quad.Bottom = Packed(look.Bottom, item.Alpha);
        quad.Border = Packed(look.BorderColor, item.Alpha);
        quad.Shadow = Packed(look.ShadowColor, item.Alpha);
        Add(quad, UiQuadKind.Plate);
    }

    private void AddPicture(in UiItem item, Sprite sprite, Vector4 clip)
    {
        var texture = sprite.Texture;
        var part = sprite.Region;
        var region = new Vector4(
            (float)part.X / texture.Width,
            (float)part.Y / texture.Height,
            (float)part.Width / texture.Width,
            (float)part.Height / texture.Height
        );
        var area = item.Area;
        // A partial radial fill can't be expressed as a smaller rectangle. The quad therefore
        // stays whole, the amount travels in Origin.Z and the RoundPicture variant is selected; a
        // full one is drawn as a plain picture.
        var isRound = item.FillFrom == FillFrom.Around && item.Fill < 1;
        if (!isRound && item.Fill < 1)
            CropToFill(ref area, ref region, item.Fill, item.FillFrom);
        var quad = CreateQuad(item, area, clip, item.Fill);
        quad.Region = region;
        quad.Bottom = Packed(item.Tint, item.IsGrey ? item.Alpha * GreyedAlpha : item.Alpha);
        quad.Top = quad.Bottom;
        Add(quad, isRound ? UiQuadKind.RoundPicture : UiQuadKind.Picture, texture);
    }

    /// <summary>Crops an image's quad and texture region to its filled part.</summary>
    private static void CropToFill(ref UiRect area, ref Vector4 region, float fill, FillFrom from)
    {
        // Area and texture region shrink by the same fraction, so the picture is cut off rather
        // than squeezed. Filling a 100 wide area at X 0 from the right by 0.25 gives X 75 and
        // width 25, and a region with left 0 and width 0.4 becomes left 0.3 and width 0.1.
        var (width, height) = (area.Width * fill, area.Height * fill);
        switch (from)
        {
            case FillFrom.Left:
                area = area with { Width = width };
                region.Z *= fill;
                break;
            case FillFrom.Right:
                area = area with { X = area.Right - width, Width = width };
                region.X += region.Z * (1 - fill);
                region.Z *= fill;
                break;
            // Areas have y pointing up but regions count from the top. Keeping the top part thus
            // moves the area's Y and leaves the region's Y alone, and the default case, which
            // keeps the bottom part, does the opposite.
            case FillFrom.Top:
                area = area with { Y = area.Top - height, Height = height };
                region.W *= fill;
                break;
            default:
                area = area with { Height = height };
                region.Y += region.W * (1 - fill);
                region.W *= fill;
                break;
        }
    }

    /// <summary>Adds a text's shadows, outlines and fills in three passes, so that no outline covers a neighbouring glyph.</summary>
    private void AddText(in UiItem item, TextBlock text, Vector4 clip)
    {
        var look = item.TextLook!;
        // The outline is a fraction of the font size. The cap gives 0.15 * 48 = 7.2 atlas pixels,
        // which stays within the 8 pixels of distance that the atlas stores around a glyph.
        var outline = Math.Min(look.Outline, 0.15f);
        if (look.Shadow > 0)
            AddGlyphs(item, text, clip, outline, look.Shadow, softness: 0.4f);
        if (outline > 0)
            AddGlyphs(item, text, clip, outline, shadowOffset: 0, softness: 0);
        // The faces come last, on top of the shadows and outlines of the whole text.
        AddGlyphs(item, text, clip, outline: 0, shadowOffset: 0, softness: 0, isFace: true);
    }

    private void AddGlyphs(
        in UiItem item,
        TextBlock text,
        Vector4 clip,
        float outline,
        float shadowOffset,
        float softness,
        bool isFace = false
    )
    {
        var look = item.TextLook!;
        var outlineColor = Packed(item.IsGrey ? Grey(look.OutlineColor) : look.OutlineColor, item.Alpha);
        // Blank glyphs count towards the visible ones although they produce no quad, so a text
        // that is revealed gradually also spends time on its spaces.
        var count = Math.Min(text.Glyphs.Count, item.VisibleGlyphs);
        for (var i = 0; i < count; i++)
        {
            var placed = text.Glyphs[i];
            if (placed.Glyph.IsBlank)
                continue;
            var bounds = GlyphAtlas.QuadBounds(placed.Glyph);
            var size = placed.Size;
            // Glyph positions run down from the area's top while y points up, hence the
            // subtraction of placed.Y. The shadow offset is a fraction of the glyph's size and
            // lowers the quad.
            var area = new UiRect(
                item.Area.X + placed.X + (bounds.X * size),
                item.Area.Top - placed.Y + ((bounds.Y - shadowOffset) * size),
                bounds.Width * size,
                bounds.Height * size
            );
            var quad = CreateQuad(item, area, clip, placed.Slant);
            quad.Shape = new Vector4(outline * GlyphAtlas.FontSize, softness, GlyphAtlas.Padding, 0);
            quad.Region = atlas.Region(placed.Glyph);
            var color = placed.Color ?? look.Color;
            quad.Top = isFace ? Packed(color, item.Alpha) : outlineColor;
            // The vertical gradient applies only to faces without a colour of their own; in other
            // cases both ends get the same colour.
            quad.Bottom =
                isFace && placed.Color == null && look.BottomColor is { } bottomColor ? Packed(bottomColor, item.Alpha) : quad.Top;
            Add(quad, UiQuadKind.Letter);
        }
    }

    /// <summary>
    /// Fields that are not set here stay zero until the caller fills in those its quad kind needs.
    /// The meaning of extra depends on that kind.
    /// </summary>
    private static UiQuad CreateQuad(in UiItem item, UiRect area, Vector4 clip, float extra = 0) =>
        new()
        {
            Axes = new Vector4(item.ToScreen.M11, item.ToScreen.M12, item.ToScreen.M21, item.ToScreen.M22),
            Origin = new Vector4(item.ToScreen.M31, item.ToScreen.M32, extra, item.Depth),
            Area = new Vector4(area.X, area.Y, area.Width, area.Height),
            Clip = clip,
        };

    private void Add(in UiQuad quad, UiQuadKind kind, Texture? texture = null)
    {
        var isInWorld = quad.Origin.W > 0;
        // Only the last batch may grow, because joining an earlier one would change the drawing
        // order. Two plates followed by a letter give the ranges (0, 2) and (2, 1). A new batch
        // takes its start from quads.Count, so the quad must be appended afterwards.
        if (batches.Count > 0 && batches[^1] is var last && last.Kind == kind && last.Texture == texture && last.IsInWorld == isInWorld)
        {
            batches[^1] = last with { Count = last.Count + 1 };
        }
        else
            batches.Add(new UiBatch(kind, texture, quads.Count, 1, isInWorld));
        quads.Add(quad);
    }

    private static Color Grey(Color color)
    {
        // The weights add up to 1, so white stays white, while pure red becomes a grey of 0.3.
        var luminance = (color.R * 0.3f) + (color.G * 0.59f) + (color.B * 0.11f);
        return new Color(luminance, luminance, luminance, color.A);
    }

    /// <summary>
    /// The item's opacity scales the colour's own alpha: 0.5 at an opacity of 0.5 gives 0.25.
    /// </summary>
    private static uint Packed(Color color, float alpha) => color.WithAlpha(color.A * alpha).Packed;
}
