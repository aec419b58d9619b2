namespace Norvella;

/// <summary>The field stands out while it is empty.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class HighlightIfNullOrEmptyAttribute : Attribute
{
    public bool HighlightIfCorrect { get; set; }
}
