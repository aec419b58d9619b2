namespace Driftrow.Engine.Ui;

/// <summary>A line of text to write.</summary>
public sealed partial class TextField : ValueElement<string>
{
    public TextField() => SetSilently("");

    public string Text
    {
        get => Value;
        set => Value = value;
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Placeholder { get; set; } = "";

    public int MaxLength { get; set; } = 1000;

    /// <summary>Shows dots instead of letters.</summary>
    public bool IsSecret { get; set; }

    /// <summary>Raised by the enter key.</summary>
    public EventList<string> Submitted { get; } = new();

    public bool IsFocused => UiInput.Focused == this;

    protected override string Admit(string wanted) => wanted.Length > MaxLength ? wanted[..MaxLength] : wanted;
}
