/*
 * Edits one line of text at a caret while the field holds the shared UI focus. A click takes the
 * focus and places the caret, and OnFrame then turns keys into calls to Insert, Remove and the
 * Caret setter. Edits are assigned to Value, so they pass through Coerce and raise Changed when
 * the stored text differs. Draw lays out the glyphs that a later click is measured against. Enter,
 * Escape or disabling the field releases the focus.
 */
using Driftrow.Engine.Input;

namespace Driftrow.Engine.Ui;

/// <summary>A single-line text input.</summary>
public sealed class TextField : ValueElement<string>, IPointerListener
{
    private const double BlinkTime = 0.5;

    private readonly TextBlock block = new();
    private int caret;

    /// <summary>How far the text is moved to the left, so that the caret can be seen.</summary>
    private float scrollX;

    public TextField()
    {
        // Replaces the initial null of the base class, since the code here reads Value.Length
        // without a null check.
        SetSilently("");
        CatchesPointer = true;
        Look = Style.Field;
        MinHeight = Style.FieldHeight;
        MinWidth = 200;
        Padding = (24, 8);
        Clips = true;
    }

    public string Text
    {
        get => Value;
        set => Value = value;
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder { get; set; } = "";

    public TextLook TextLook { get; set; } = Style.Body;

    /// <summary>The height of the input strip at the bottom, which leaves space for a caption above; 0 to use the whole element.</summary>
    public float InputHeight { get; set; }

    /// <summary>The background of the input strip.</summary>
    public BoxLook InputLook { get; set; } = BoxLook.None;

    /// <summary>
    /// Counted in UTF-16 units, so a surrogate pair takes two. Lowering it leaves the current text
    /// alone until the next assignment.
    /// </summary>
    public int MaxLength { get; set; } = 1000;

    /// <summary>Whether the text is masked with dots, as for a password.</summary>
    public bool IsSecret { get; set; }

    /// <summary>Raised by the enter key.</summary>
    public EventList<string> Submitted { get; } = new();

    public bool IsFocused => UiInput.Focused == this;

    /// <summary>The index in the text at which typed characters are inserted.</summary>
    public int Caret
    {
        // Limited on reading too, because assigning a shorter Value doesn't touch the stored
        // caret.
        get => Math.Min(caret, Value.Length);
        set => caret = Math.Clamp(value, 0, Value.Length);
    }

    private float CaretWidth => TextLook.Size / 9;

    private UiRect TextArea => InputHeight > 0 ? (Area with { Height = InputHeight }).Inset((InputHeight / 4, 0)) : ContentArea;

    /// <summary>
    /// Runs on each assignment, silent ones included, and keeps Value non-null.
    /// </summary>
    protected override string Coerce(string? wanted) =>
        wanted == null ? ""
        : wanted.Length > MaxLength ? wanted[..MaxLength]
        : wanted;

    protected internal override void OnFrame()
    {
        if (!IsFocused || !IsUsable)
            return;
        if (Keys.Typed != "")
            Insert(Keys.Typed);
        // At the start of the text both indices are 0, so nothing is removed.
        if (Keys.WentDownOrRepeated(Key.Backspace))
            Remove(PreviousCharacterIndex(Caret), Caret);
        if (Keys.WentDownOrRepeated(Key.Delete))
            Remove(Caret, NextCharacterIndex(Caret));
        if (Keys.WentDownOrRepeated(Key.Left))
            Caret = PreviousCharacterIndex(Caret);
        if (Keys.WentDownOrRepeated(Key.Right))
            Caret = NextCharacterIndex(Caret);
        if (Keys.WentDown(Key.Home))
            Caret = 0;
        if (Keys.WentDown(Key.End))
            Caret = Value.Length;
        var isCommand = Keys.IsHeld(Key.Control) || Keys.IsHeld(Key.Command);
        if (isCommand && Keys.WentDown(Key.V))
            Insert(Clipboard.Text);
        // Masked text must not reach the clipboard in readable form.
        if (isCommand && Keys.WentDown(Key.C) && !IsSecret)
            Clipboard.Text = Value;
        if (!Keys.WentDown(Key.Enter) && !Keys.WentDown(Key.Escape))
            return;
        // The focus is released before Submitted is raised, so a handler can focus this or another
        // element without it being undone here. Escape takes the same path but doesn't submit.
        UiInput.Focused = null;
        if (Keys.WentDown(Key.Enter))
            Submitted.Invoke(Value);
    }

    protected internal override void OnDisabled()
    {
        if (IsFocused)
            UiInput.Focused = null;
    }

    protected internal override void Draw(UiPainter painter)
    {
        painter.Box(Area with { Height = InputHeight }, InputLook);
        var isHint = Value == "" && !IsFocused;
        var look = isHint ? TextLook with { Color = TextLook.Color.WithAlpha(0.5f) } : TextLook;
        block.Set(
            isHint ? Placeholder
                : IsSecret ? new string('•', Value.Length)
                : Value,
            TextLook,
            isRich: false
        );
        var inner = TextArea;
        var at = isHint ? 0 : CaretX(Caret);
        // When text gets shorter, the upper limit pulls the scroll back so that the caret doesn't
        // end up left of the strip.
        scrollX = Math.Clamp(scrollX, Math.Max(0, at + CaretWidth - inner.Width), Math.Max(0, at));
        var text = inner.Moved(-scrollX, -(inner.Height - block.Size.Y) / 2);
        painter.Text(text, block, look);
        if (!IsFocused || (long)(Clock.Realtime / BlinkTime) % 2 == 1)
            return;
        var height = TextLook.Size;
        painter.Box(new UiRect(text.X + at, inner.Center.Y - (height / 2), CaretWidth, height), new BoxLook { Fill = TextLook.Color });
    }

    void IPointerListener.OnPointerClick(PointerEvent pointer)
    {
        if (!IsUsable)
            return;
        UiInput.Focused = this;
        // Falls back to the end of the text when the screen position has no local equivalent.
        Caret = ScreenToLocal(pointer.Position) is { } local ? CaretAt(local.X) : Value.Length;
    }

    private void Insert(string typed)
    {
        // Keeps pasted text on a single line: "a\r\nb" becomes "a b".
        var line = typed.ReplaceLineEndings(" ");
        // Input that is too long is cut, not rejected: with 8 of 10 characters used, the first 2
        // of 5 typed ones go in.
        var fits = Math.Min(line.Length, MaxLength - Value.Length);
        if (fits <= 0)
            return;
        var at = Caret;
        Value = Value.Insert(at, line[..fits]);
        // Set after Value, because the setter limits the caret to the current length.
        Caret = at + fits;
    }

    /// <summary>
    /// Expects from &lt;= to, both within the text; the caret ends where the removed part began.
    /// </summary>
    private void Remove(int from, int to)
    {
        Value = Value.Remove(from, to - from);
        Caret = from;
    }

    /// <summary>Returns the index of the next character, without splitting a surrogate pair.</summary>
    private int NextCharacterIndex(int index) => Math.Min(Value.Length, index + (IsSurrogatePairAt(index) ? 2 : 1));

    /// <summary>
    /// Looks two units back: in "a" plus an emoji, index 3 steps to 1, not into the middle of the
    /// pair at 2.
    /// </summary>
    private int PreviousCharacterIndex(int index) => Math.Max(0, index - (IsSurrogatePairAt(index - 2) ? 2 : 1));

    /// <summary>
    /// The range checks come first because char.IsSurrogatePair throws for a negative index, which
    /// PreviousCharacterIndex passes near the start.
    /// </summary>
    private bool IsSurrogatePairAt(int index) => index >= 0 && index + 1 < Value.Length && char.IsSurrogatePair(Value, index);

    private float CaretX(int index)
    {
        var letter = -1;
        for (var i = 0; i < index; i = NextCharacterIndex(i))
            letter++;
        if (letter < 0 || block.Glyphs.Count == 0)
            return 0;
        var before = block.Glyphs[Math.Min(letter, block.Glyphs.Count - 1)];
        return before.X + (before.Glyph.Advance * before.Size);
    }

    /// <summary>
    /// Picks the gap nearest to x by comparing it with each glyph's middle: for a glyph at 20 with
    /// a scaled advance of 12, 25 gives the index before it and 27 the one after.
    /// </summary>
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
