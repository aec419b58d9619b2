/*
 * Turns a string into positioned glyphs stored in a TextBlock, with its line count and overall
 * size. Set walks the text once: Apply changes the current style for tags, and Add appends
 * characters at the pen position x. When a glyph would cross the width, Add calls WrapLine, which
 * ends the line and carries its tail over. Glyphs have only a provisional X and no Y until EndLine
 * aligns them and sets the baseline. Position and style carry over between calls, so an instance
 * serves a single Set call.
 */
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
    private readonly bool wraps;
    private FontFace face;
    private Color? color;
    private float size;
    private float indent;
    private float slant;
    private TextAlign lineAlign;
    /// <summary>
    /// Index of the current line's first glyph. Glyphs before it are already in their final place.
    /// </summary>
    private int lineStart;
    private int wordStart;

    /// <summary>Where the last part of an identifier or path begins: the best place to break a word that is too long.</summary>
    private int partStart;

    private Rune previous;
    private float x;
    /// <summary>
    /// Upper edge of the current line, growing downwards; after the last line it is the total
    /// height.
    /// </summary>
    private float top;
    private float widest;

    public TextLayout(TextBlock block, TextLook look, float scale, float width, TextAlign align, bool wraps)
    {
        this.block = block;
        this.look = look;
        this.scale = scale;
        this.width = width;
        this.align = align;
        this.wraps = wraps;
        face = FontLibrary.Current[look.Weight];
        size = look.Size * scale;
        lineAlign = align;
        // The block's lists are reused, so glyphs and unclosed tags from an earlier layout must go
        // first.
        block.MutableGlyphs.Clear();
        block.OuterColors.Clear();
        block.OuterSizes.Clear();
    }

    public void Set(string text, bool isRich)
    {
        block.LineCount = 0;
        block.HasBrokenWord = false;
        for (var i = 0; i < text.Length; )
        {
            if (isRich && text[i] == '<' && RichTextTag.TryRead(text.AsSpan(i), out var tag, out var length))
            {
                Apply(tag);
                i += length;
                continue;
            }

            // An invalid surrogate decodes to the replacement character and still consumes input,
            // so the loop advances.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var character, out var taken);
            i += taken;
            if (character.Value == '\n')
                EndLine(block.MutableGlyphs.Count);
            else if (character.Value != '\r')
                Add(character);
        }

        // Ends the last line even if it is empty, so empty text still has one line's height.
        EndLine(block.MutableGlyphs.Count);
        block.Size = new Vector2(widest, top);
    }

    /// <summary>
    /// A separator counts only before a letter: "a.b" may break before "b", but "1.5" has no part
    /// start. "fooBar" may break before "B".
    /// </summary>
    private static bool StartsPart(Rune before, Rune character) =>
        (before.Value is '/' or '\\' or '_' or '.' or ':' or '=' && Rune.IsLetter(character))
        || (Rune.IsLower(before) && Rune.IsUpper(character));

    private void Add(Rune character)
    {
        var isBlank = character.Value is ' ' or '\t';
        var glyph = face.GetGlyph(character.Value == '\t' ? ' ' : character.Value);
        var advance = glyph.Advance * size * (character.Value == '\t' ? 4 : 1);
        if (StartsPart(previous, character))
            partStart = block.MutableGlyphs.Count;
        previous = character;
        // Blanks may overhang the width instead of wrapping. One wrap may not be enough, because
        // the moved word can itself be too long. The glyph count check lets a line accept one
        // glyph wider than the width, which also ends the loop.
        while (wraps && !isBlank && x + advance > width + 0.01f && block.MutableGlyphs.Count > lineStart)
            WrapLine();
        block.MutableGlyphs.Add(new GlyphPosition(glyph, x, 0, size, color, slant));
        x += advance;
        // A blank or hyphen stays on its line, and the next glyph starts a new word.
        if (isBlank || character.Value == '-')
            wordStart = block.MutableGlyphs.Count;
    }

    /// <summary>Moves the word that doesn't fit to a new line, or breaks it when it fills the line alone.</summary>
    private void WrapLine()
    {
        block.HasBrokenWord |= wordStart <= lineStart;
        // Start positions left from earlier lines are not past lineStart, so they are ignored. The
        // last resort is to break right before the pending glyph.
        var at =
            wordStart > lineStart ? wordStart
            : partStart > lineStart ? partStart
            : block.MutableGlyphs.Count;
        var moved = at < block.MutableGlyphs.Count ? block.MutableGlyphs[at].X : x;
        // EndLine resets x, so the pen position is saved first. With no indent, a word starting at
        // 80 with the pen at 110 moves to 0, and the pen to 30.
        var end = x;
        EndLine(at);
        for (var i = at; i < block.MutableGlyphs.Count; i++)
        {
            var placed = block.MutableGlyphs[i];
            block.MutableGlyphs[i] = placed with { X = placed.X - moved + indent };
        }

        x = end - moved + indent;
    }

    private void EndLine(int end)
    {
        // An empty line has no glyphs to measure, so it takes the current font size.
        var tallest = lineStart == end ? size : 0;
        var right = 0f;
        for (var i = lineStart; i < end; i++)
        {
            var placed = block.MutableGlyphs[i];
            tallest = Math.Max(tallest, placed.Size);
            // Trailing spaces don't count towards the line's width.
            if (!placed.Glyph.IsBlank)
                right = placed.X + (placed.Glyph.Advance * placed.Size);
        }

        var height = tallest * look.LineHeight;
        // Unlimited width leaves nothing to align against. At width 200, a centred line ending at
        // 120 shifts by 40.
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
            var placed = block.MutableGlyphs[i];
            block.MutableGlyphs[i] = placed with { X = placed.X + shift, Y = baseLine };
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
        for (var i = lineStart; i < block.MutableGlyphs.Count; i++)
        {
            if (!block.MutableGlyphs[i].Glyph.IsBlank)
                return false;
        }

        return true;
    }

    /// <summary>Returns the value in effect after a tag: an opening tag's own value, or the enclosing value after a closing tag.</summary>
    private static T ValueAfter<T>(RichTextTag tag, Stack<T> enclosing, T current, T wanted, T defaultValue)
    {
        // A closing tag without an opening one falls back to the default.
        if (tag.IsEnd)
            return enclosing.TryPop(out var outer) ? outer : defaultValue;
        enclosing.Push(current);
        return wanted;
    }

    private void Apply(RichTextTag tag)
    {
        switch (tag.Name)
        {
            case "br":
                EndLine(block.MutableGlyphs.Count);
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
                color = ValueAfter(tag, block.OuterColors, color, tag.Color(), defaultValue: null);
                break;
            case "size":
                size = ValueAfter(tag, block.OuterSizes, size, scale * tag.Length(look.Size, look.Size), defaultValue: scale * look.Size);
                break;
            case "align":
                // Alignment is read when the line ends, so a tag in mid-line affects the whole
                // line.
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
