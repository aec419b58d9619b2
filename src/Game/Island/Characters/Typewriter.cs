/// <summary>Writes a label's text letter by letter.</summary>
public sealed class Typewriter : Component
{
    private Label label = null!;
    private float written;

    /// <summary>Letters a second, on real time.</summary>
    public float Pace { get; set; } = Style.LettersPerSecond;

    public void Write(string text)
    {
        label.Text = text;
        label.VisibleLetters = 0;
        written = 0;
    }

    protected override void OnCreated() => label = Get<Label>()!;

    protected override void OnFrame()
    {
        if (label.VisibleLetters >= label.Text.Length) return;
        written += Pace * Clock.UnscaledDelta;
        label.VisibleLetters = (int)written;
    }
}
