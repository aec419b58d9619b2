using System.Numerics;
using System.Text;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>Lays out text: applies tags, wraps lines and positions every glyph.</summary>
internal ref struct TextLayout
{
    private const float Slant = 0.2f;

    private readonly TextBlock block;
    private readonly TextLook look;
    private readonly TextAlign align;
    private readonly float width;
    private readonly float scale;
    private readonly bool breaks;
    private FontFace face;
    private Color? color;
    private float size;
    private float indent;
    private float slant;
    private TextAlign lineAlign;
    private int lineStart;
    private int wordStart;

    /// <summary>Where the last part of an identifier or path begins: the best place to break a word that is too long.</summary>
    private int partStart;

    private Rune previous;
    private float x;
    private float top;
    private float widest;

    public TextLayout(TextBlock block, TextLook look, float scale, float width, TextAlign align, bool breaks)
    {
        this.block = block;
        this.look = look;
        this.scale = scale;
        this.width = width;
        this.align = align;
        this.breaks = breaks;
        face = FontLibrary.Current[look.Weight];
        size = look.Size * scale;
        lineAlign = align;
        block.Spots.Clear();
        block.OuterColors.Clear();
        block.OuterSizes.Clear();
    }

    public void Set(string text, bool isRich)
    {
        block.LineCount = 0;
        block.HasBrokenWord = false;
        for (var i = 0; i < text.Length; )
        {
            if (isRich && text[i] == '<' && Tag.TryRead(text.AsSpan(i), out var tag, out var length))
            {
                Apply(tag);
                i += length;
                continue;
            }

            Rune.DecodeFromUtf16(text.AsSpan(i), out var letter, out var taken);
            i += taken;
            if (letter.Value == '\n')
                EndLine(block.Spots.Count);
            else if (letter.Value != '\r')
                Add(letter);
        }

        EndLine(block.Spots.Count);
        block.Size = new Vector2(widest, top);
    }

    private static bool StartsPart(Rune before, Rune letter) =>
        (before.Value is '/' or '\\' or '_' or '.' or ':' or '=' && Rune.IsLetter(letter))
        || (Rune.IsLower(before) && Rune.IsUpper(letter));

    private void Add(Rune letter)
    {
        var isBlank = letter.Value is ' ' or '\t';
        var glyph = face.Of(letter.Value == '\t' ? ' ' : letter.Value);
        var advance = glyph.Advance * size * (letter.Value == '\t' ? 4 : 1);
        if (StartsPart(previous, letter))
            partStart = block.Spots.Count;
        previous = letter;
        while (breaks && !isBlank && x + advance > width + 0.01f && block.Spots.Count > lineStart)
            Break();
        block.Spots.Add(new GlyphPosition(glyph, x, 0, size, color, slant));
        x += advance;
        if (isBlank || letter.Value == '-')
            wordStart = block.Spots.Count;
    }

    /// <summary>Moves the word that doesn't fit to a new line, or breaks it when it fills the line alone.</summary>
    private void Break()
    {
        block.HasBrokenWord |= wordStart <= lineStart;
        var at =
            wordStart > lineStart ? wordStart
            : partStart > lineStart ? partStart
            : block.Spots.Count;
        var moved = at < block.Spots.Count ? block.Spots[at].X : x;
        var end = x;
        EndLine(at);
        for (var i = at; i < block.Spots.Count; i++)
        {
            var spot = block.Spots[i];
            block.Spots[i] = spot with { X = spot.X - moved + indent };
        }

        x = end - moved + indent;
    }

    private void EndLine(int end)
    {
        var tallest = lineStart == end ? size : 0;
        var right = 0f;
        for (var i = lineStart; i < end; i++)
        {
            var spot = block.Spots[i];
            tallest = Math.Max(tallest, spot.Size);
            // Trailing spaces don't count towards the line's width.
            if (!spot.Glyph.IsBlank)
                right = spot.X + (spot.Glyph.Advance * spot.Size);
        }

        var height = tallest * look.LineHeight;
        var shift = float.IsInfinity(width)
            ? 0
            : lineAlign switch
            {
                TextAlign.Center => (width - right) / 2,
                TextAlign.Right => width - right,
                _ => 0,
            };
        // Centre capitals and digits vertically in the line, so that text looks centred on its background.
        var baseLine = top + ((height + (face.CapHeight * tallest)) / 2);
        for (var i = lineStart; i < end; i++)
        {
            var spot = block.Spots[i];
            block.Spots[i] = spot with { X = spot.X + shift, Y = baseLine };
        }

        widest = Math.Max(widest, right);
        top += height;
        lineStart = end;
        wordStart = end;
        x = indent;
        block.LineCount++;
    }

    private readonly bool IsLineBlank()
    {
        for (var i = lineStart; i < block.Spots.Count; i++)
        {
            if (!block.Spots[i].Glyph.IsBlank)
                return false;
        }

        return true;
    }

    /// <summary>Returns the value in effect after a tag: an opening tag's own value, or the enclosing value after a closing tag.</summary>
    private static T After<T>(Tag tag, Stack<T> around, T now, T wanted, T usual)
    {
        if (tag.IsEnd)
            return around.TryPop(out var outer) ? outer : usual;
        around.Push(now);
        return wanted;
    }

    private void Apply(Tag tag)
    {
        switch (tag.Name)
        {
            case "br":
                EndLine(block.Spots.Count);
                break;
            case "lt":
                Add(new Rune('<'));
                break;
            case "b":
                face = FontLibrary.Current[tag.IsEnd ? look.Weight : FontWeight.SemiBold];
                break;
            case "i":
                slant = tag.IsEnd ? 0 : Slant;
                break;
            case "color":
                color = After(tag, block.OuterColors, color, tag.Color(), usual: null);
                break;
            case "size":
                size = After(tag, block.OuterSizes, size, scale * tag.Length(look.Size, look.Size), usual: scale * look.Size);
                break;
            case "align":
                lineAlign = tag.IsEnd
                    ? align
                    : tag.Value switch
                    {
                        "center" => TextAlign.Center,
                        "right" => TextAlign.Right,
                        _ => TextAlign.Left,
                    };
                break;
            case "indent":
                indent = tag.IsEnd ? 0 : scale * tag.Length(float.IsInfinity(width) ? 0 : width / scale, 0);
                // Move to the indent, unless the line's text already extends past it.
                x = IsLineBlank() ? indent : Math.Max(x, indent);
                break;
        }
    }
}
