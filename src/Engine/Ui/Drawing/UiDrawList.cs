using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>The UI as a list of quads in drawing order, interpolated between the last two steps.</summary>
public sealed partial class UiDrawList
{
    private static readonly Vector4 NoClip = new(-1e6f, -1e6f, 1e6f, 1e6f);

    private readonly List<UiQuad> quads = [];
    private readonly List<UiBatch> batches = [];
    private readonly GlyphAtlas atlas = new();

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
            var item = latest;
            if (item.PreviousIndex >= 0 && item.PreviousIndex < previous.Items.Count)
                Blend(ref item, previous.Items[item.PreviousIndex], blend);
            var clip = item.ClipIndex < 0 ? NoClip : Blend(current.Clips[item.ClipIndex], previous, blend);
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
            if (!IsTeleport(before.Min, min))
                (min, max) = (Vector2.Lerp(before.Min, min, blend), Vector2.Lerp(before.Max, max, blend));
        }

        return new Vector4(min, max.X, max.Y);
    }

    /// <summary>Whether a move is too long to be a drag or an animation, and so should not be interpolated.</summary>
    private static bool IsTeleport(Vector2 from, Vector2 to) =>
        Vector2.DistanceSquared(from, to) > Host.Current.Platform.Window.Size.LengthSquared() * 0.1f;

    private void Add(in UiQuad quad, UiQuadKind kind, Texture? texture = null)
    {
        var isInWorld = quad.Origin.W > 0;
        if (batches.Count > 0 && batches[^1] is var last && last.Kind == kind && last.Texture == texture && last.IsInWorld == isInWorld)
        {
            batches[^1] = last with { Count = last.Count + 1 };
        }
        else
            batches.Add(new UiBatch(kind, texture, quads.Count, 1, isInWorld));
        quads.Add(quad);
    }
}
