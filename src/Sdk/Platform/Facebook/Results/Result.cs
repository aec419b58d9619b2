/*
 * Reads the fields that the plug-in's responses share, once, in the constructor. Subclasses pass
 * their node down and then read their own fields from it.
 */
using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Facebook;

public class Result : IResult
{
    /// <param name="response">The plug-in's JSON: "error", "cancelled" and the "result" itself.</param>
    internal Result(JsonNode response)
    {
        Error = response["error"]?.AsText;
        Cancelled = response["cancelled"]?.AsBool ?? false;
        // Null unless "result" is a JSON object, because the cast drops lists and plain values.
        ResultDictionary = response["result"].ToPlainValue() as IReadOnlyDictionary<string, object?>;
        RawResult = response["result"]?.ToString();
    }

    public string? Error { get; }

    public bool Cancelled { get; }

    public IReadOnlyDictionary<string, object?>? ResultDictionary { get; }

    public string? RawResult { get; }

    public override string ToString() => $"{nameof(Result)} :: Error={Error}, Cancelled={Cancelled}\nRawResult:\n{RawResult}\n";
}
