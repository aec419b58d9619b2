/*
 * Draws the text field and converts between text indices and horizontal positions. Draw lays the
 * shown text out in a shared block, and CaretX and CaretAt read the glyphs of that block, so both
 * work on the layout of the latest Draw.
 */
namespace Driftrow.Engine.Ui;

public sealed partial class TextField
{
    private const double BlinkTime = 0.5;

    private readonly TextBlock block = new();

    /// <summary>How far the text is moved to the left, so that the caret can be seen.</summary>
    private float scrollX;

    private float CaretWidth => TextLook.Size / 9;

    private UiRect TextArea => InputHeight > 0 ? (Area with { Height = InputHeight }).Inset((InputHeight / 4, 0)) : ContentArea;

    protected internal override void Draw(UiPainter painter)
    {
        painter.Box(Area with { Height = InputHeight }, InputLook);
        var isHint = Value == "" && !IsFocused;
        var look = isHint ? TextLook with { Color = TextLook.Color.WithAlpha(0.5f) } : TextLook;
        // Has to run before CaretX below, which measures the glyphs laid out here.
        block.Set(
            isHint ? Placeholder
                : IsSecret ? new string('•', Value.Length)
                : Value,
            TextLook,
            isRich: false
        );
        var inner = TextArea;
        var at = isHint ? 0 : CaretX(Caret);
        // Scrolls no further than needed to keep the caret inside: with a width of 200, a caret 4
        // wide at 300 allows 104 to 300.
        scrollX = Math.Clamp(scrollX, Math.Max(0, at + CaretWidth - inner.Width), Math.Max(0, at));
        var text = inner.Moved(-scrollX, -(inner.Height - block.Size.Y) / 2);
        painter.Text(text, block, look);
        // The caret shows in even half seconds: at 0.7 s, 0.7 / 0.5 truncates to 1, so it is
        // hidden.
        if (!IsFocused || (long)(Clock.Realtime / BlinkTime) % 2 == 1)
            return;
        var height = TextLook.Size;
        painter.Box(new UiRect(text.X + at, inner.Center.Y - (height / 2), CaretWidth, height), new BoxLook { Fill = TextLook.Color });
    }

    private float CaretX(int index)
    {
        // Ends as the glyph before the caret; -1 means the caret is at the start.
        var letter = -1;
        for (var i = 0; i < index; i = NextCharacterIndex(i))
            letter++;
        if (letter < 0 || block.Glyphs.Count == 0)
            return 0;
        var before = block.Glyphs[Math.Min(letter, block.Glyphs.Count - 1)];
        return before.X + (before.Glyph.Advance * before.Size);
    }

    private int CaretAt(float x)
    {
        var index = 0;
        var inText = x - TextArea.X + scrollX;
        foreach (var placed in block.Glyphs)
        {
            if (index == Value.Length || inText < placed.X + (placed.Glyph.Advance * placed.Size / 2))
                break;
            index = NextCharacterIndex(index);
        }

        return index;
    }
}
