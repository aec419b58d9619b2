using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Facebook;

public class Result : IResult
{
    /// <param name="answer">The plug-in's JSON: "error", "cancelled" and the "result" itself.</param>
    internal Result(JsonNode answer)
    {
        Error = answer["error"]?.AsText;
        Cancelled = answer["cancelled"]?.AsBool ?? false;
        ResultDictionary = answer["result"].ToPlainValue() as IReadOnlyDictionary<string, object?>;
        RawResult = answer["result"]?.ToString();
    }

    public string? Error { get; }

    public bool Cancelled { get; }

    public IReadOnlyDictionary<string, object?>? ResultDictionary { get; }

    public string? RawResult { get; }

    public override string ToString() => $"{nameof(Result)} :: Error={Error}, Cancelled={Cancelled}\nRawResult:\n{RawResult}\n";
}
