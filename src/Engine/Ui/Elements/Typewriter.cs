namespace Driftrow.Engine.Ui;

/// <summary>Reveals the text of its object's label one character at a time.</summary>
public sealed class Typewriter : Component
{
    private float revealedCharacters;

    public float LettersPerSecond { get; set; } = Style.LettersPerSecond;

    public bool IsWriting { get; private set; }

    /// <summary>Raised when the whole text is visible.</summary>
    public EventList Finished { get; } = new();

    private Label Label => Get<Label>() ?? throw new InvalidOperationException($"{Object} has no label to write on.");

    /// <summary>Sets the label's text and starts revealing it.</summary>
    public void Write(string text)
    {
        var label = Label;
        label.Text = text;
        label.VisibleCharacters = 0;
        revealedCharacters = 0;
        IsWriting = true;
    }

    /// <summary>Shows the rest of the text immediately.</summary>
    public void Finish()
    {
        if (!IsWriting)
            return;
        IsWriting = false;
        Label.VisibleCharacters = int.MaxValue;
        Finished.Invoke();
    }

    protected internal override void OnFrame()
    {
        if (!IsWriting)
            return;
        revealedCharacters += LettersPerSecond * Clock.UnscaledDelta;
        Label.VisibleCharacters = (int)revealedCharacters;
        if (revealedCharacters >= Label.PlainText.Length)
            Finish();
    }
}
