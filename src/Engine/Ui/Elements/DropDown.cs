namespace Driftrow.Engine.Ui;

/// <summary>One of several choices, picked from a list that opens below. The value is the place in the list.</summary>
public sealed partial class DropDown : ValueElement<int>
{
    public IReadOnlyList<string> Choices
    {
        get;
        set
        {
            field = value;
            Value = Value;
        }
    } = [];

    /// <summary>The text of the chosen entry.</summary>
    public string Choice => Value >= 0 && Value < Choices.Count ? Choices[Value] : "";

    public bool IsOpen { get; private set; }

    protected override int Admit(int wanted) => Math.Max(0, Math.Min(wanted, Choices.Count - 1));
}
