namespace Norvella.Facebook;

/// <summary>The plug-in's answer to a call.</summary>
public interface IResult
{
    /// <summary>Null unless the call failed.</summary>
    string? Error { get; }

    bool Cancelled { get; }

    IReadOnlyDictionary<string, object?>? ResultDictionary { get; }

    string? RawResult { get; }
}
