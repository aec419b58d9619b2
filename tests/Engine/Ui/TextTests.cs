/*
 * Checks how text becomes placed letters: tags, line breaks, indents, fitting to a box, gradual
 * writing and the atlas of letter shapes. Most tests go through Set, which lays out a TextBlock
 * without an app on the screen, and then read its glyphs, size and number of lines. The others put
 * labels on a canvas and step the app first.
 */
using System.Numerics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Ui;

public sealed class TextTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// A size of 100 makes percentages easy to read, as 50% is 50. Without a width the text breaks
    /// only where it says so itself.
    /// </summary>
    private static TextBlock Set(string text, float width = float.PositiveInfinity)
    {
        var block = new TextBlock();
        block.Set(text, new TextLook { Size = 100, LineHeight = 1 }, width);
        return block;
    }

    /// <summary>Describes each character, with its line, size, colour and slant where they differ from the default.</summary>
    [Theory]
    [InlineData("ab", "a b", 1)]
    [InlineData("a\nb", "a b", 2)]
    [InlineData("a<br>b", "a b", 2)]
    [InlineData("<color=#FF0000>a</color>b", "a#FF0000 b", 1)]
    [InlineData("<color=#00FF0080>a", "a#00FF00", 1)]
    [InlineData("<size=50>a</size>b", "a*50 b", 1)]
    [InlineData("<size=50%>a<i>b", "a*50 b*50/", 1)]
    [InlineData("a<i>b</i>c", "a b/ c", 1)]
    [InlineData("<color=#FF0000>a<color=#0000FF>b</color>c</color>d</color>", "a#FF0000 b#0000FF c#FF0000 d", 1)]
    [InlineData("<size=50>a<size=20>b</size>c</size>d", "a*50 b*20 c*50 d", 1)]
    [InlineData("1 < 2 <unknown>", "1 < 2 < u n k n o w n >", 1)]
    [InlineData("<b", "< b", 1)]
    [InlineData("<>", "< >", 1)]
    public void Tags_change_the_letters_after_them(string text, string expected, int lines)
    {
        var block = Set(text);
        // Glyphs include blanks but no line breaks. With the breaks removed, the letter at an
        // index belongs to the glyph at the same index.
        var plain = RichText.Strip(text).Replace("\n", "");
        // Red is the lowest byte of the packed colour, then green and blue. The highest byte is
        // left out, so #00FF0080 is described as #00FF00. A closing tag returns to the value
        // before its opening one, and one too many changes nothing.
        var letters = block
            .Glyphs.Select((spot, i) => (spot, letter: plain[i]))
            .Where(p => p.letter != ' ')
            .Select(p =>
                p.letter
                + (p.spot.Color is { } c ? $"#{c.Packed & 255:X2}{(c.Packed >> 8) & 255:X2}{(c.Packed >> 16) & 255:X2}" : "")
                + (p.spot.Size == 100 ? "" : $"*{p.spot.Size}")
                + (p.spot.Slant > 0 ? "/" : "")
            );
        Assert.Equal((expected, lines), (string.Join(' ', letters), block.LineCount));
    }

    [Theory]
    [InlineData("Banner", "Provider")]
    [InlineData("lifetime_", "revenue")]
    [InlineData("/home/raft/", "logs")]
    public void A_long_identifier_breaks_between_its_parts(string first, string second)
    {
        // One unit less than the full width forces a single break, and the first line must hold
        // exactly the first part. In the path that is the last slash that fits, after 11
        // characters, and not an earlier one.
        var block = Set(first + second, Set(first + second).Size.X - 1);
        // Letters of the first line share the height of the first letter.
        Assert.Equal(first.Length, block.Glyphs.Count(spot => spot.Y == block.Glyphs[0].Y));
    }

    [Fact]
    public void Lines_break_between_words_and_a_long_word_within()
    {
        var word = Set("raft").Size.X;
        Assert.Equal(1, Set("raft raft", word * 3).LineCount);
        Assert.Equal(2, Set("raft raft", word * 1.5f).LineCount);
        // The blank at the end does not count towards the width, which is that of one word.
        Assert.Equal(word, Set("raft raft ", word * 1.5f).Size.X, 0.1f);
        // No letter fits into a width of 1, so each takes a line of its own instead of being
        // dropped.
        Assert.Equal(4, Set("raft", 1).LineCount);
        var indented = Set("<indent=10%>raft raft", word * 1.5f);
        // Ten percent of 1.5 words is 0.15 of a word. Letters 0 and 5 begin the two words, with
        // the blank at 4, so the indent must hold on the wrapped line too.
        Assert.All(indented.Glyphs.Where((_, i) => i is 0 or 5), spot => Assert.Equal(word * 0.15f, spot.X, 0.1f));
    }

    [Fact]
    public void Each_point_of_a_list_begins_at_its_own_indent()
    {
        // The blanks before the first indent tag test that the dash still begins at 0: an indent
        // sets the place and does not add to it.
        const string Point = "\n <br>  <indent=0%>- <indent=20%> ";
        var set = Set($"<indent=0%>- <indent=20%> a{Point}b{Point}c", 1000);
        // The advance is for a size of 1, so it is multiplied by the size of 100.
        var blank = Set(" ").Glyphs[0].Glyph.Advance * 100;
        var places = set.Glyphs.Where(static spot => !spot.Glyph.IsBlank).Select(static spot => spot.X).ToArray();
        Assert.Equal(6, places.Length);
        // Dashes and letters alternate. A dash stands at 0, and a letter at 20% of 1000 plus the
        // blank written after the tag.
        for (var i = 0; i < places.Length; i++)
            Assert.Equal(i % 2 == 0 ? 0 : 200 + blank, places[i], 0.1f);
    }

    [Fact]
    public void Text_wraps_grows_its_box_and_shrinks_to_fit_a_fixed_one()
    {
        var canvas = Make<Canvas>();
        var free = canvas.Put(Text("A rather long sentence about rafts").Wide(200));
        var tight = canvas.Put(Text("12,480,000", Style.Number).With(t => t.Wraps = false).Sized(200, 60));
        app.Step();
        // At a width of 200 the sentence needs at least three lines, which the box must grow to
        // hold.
        Assert.InRange(free.Size.Y, Style.Body.Size * 3, 400);
        // The lower bound keeps the text from being shrunk much further than the box requires.
        Assert.InRange(tight.Block.Size.X, 150, 201);
    }

    [Fact]
    public void The_typewriter_keeps_the_layout_and_can_be_hurried()
    {
        var label = Make<Canvas>().Put(Text(""));
        var writer = label.Object.Add<Typewriter>();
        writer.Write("Welcome <b>aboard</b>");
        app.Step();
        // Taken before any waiting, so the box must have the size of the whole text from the
        // start.
        var size = label.Size;
        app.Run(0.2);
        // The text has 14 characters without its tags, so at this moment some are shown and some
        // are still to come.
        Assert.InRange(label.VisibleCharacters, 5, 13);
        Assert.Equal(size, label.Size);
        writer.Finish();
        Assert.False(writer.IsWriting);
        // The largest number stands for no limit, so the label shows whatever text it has.
        Assert.Equal(int.MaxValue, label.VisibleCharacters);
    }

    [Fact]
    public void Letters_become_distances_to_their_edge()
    {
        var atlas = new GlyphAtlas();
        var glyph = Set("I").Glyphs[0].Glyph;
        // A region is given in fractions of the atlas, with its width and height last; this turns
        // it into pixels.
        var region = atlas.Region(glyph) * new Vector4(GlyphAtlas.Width, GlyphAtlas.Height, GlyphAtlas.Width, GlyphAtlas.Height);
        // The index of the leftmost pixel halfway up the letter. Half the region's width further
        // on lies the stem of the I, where values are high, while the edge of the region is 0.
        var row = ((int)(region.Y + (region.W / 2)) * GlyphAtlas.Width) + (int)region.X;
        var middle = atlas.Pixels[row + (int)(region.Z / 2)];
        Assert.Equal(0, atlas.Pixels[row]);
        Assert.InRange(middle, 160, 255);
        Assert.Equal(atlas.Region(glyph), atlas.Region(glyph));
        // Asking for the same letter repeatedly must not change the atlas again.
        Assert.Equal(1, atlas.Version);
    }
}
