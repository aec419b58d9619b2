namespace Driftrow.Content.Tables;

/// <summary>Thrown when tables in assets/world are invalid. The message lists every error with its file and line.</summary>
public sealed class TableException(IReadOnlyList<string> errors)
    : Exception(
        errors.Count == 1 ? errors[0] : string.Join(Environment.NewLine, errors.Prepend($"There are {errors.Count} errors in the tables:"))
    );
