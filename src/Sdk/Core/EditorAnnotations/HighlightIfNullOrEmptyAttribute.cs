namespace Norvella;

/// <summary>Configuration editors highlight the field while it is empty.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class HighlightIfNullOrEmptyAttribute : Attribute
{
    public bool HighlightIfCorrect { get; set; }
}
