namespace Norvella.Facebook;

/// <summary>The result of a call to the Facebook plug-in.</summary>
public interface IResult
{
    /// <summary>The error message; null unless the call failed.</summary>
    string? Error { get; }

    bool Cancelled { get; }

    IReadOnlyDictionary<string, object?>? ResultDictionary { get; }

    string? RawResult { get; }
}
