/*
 * Adds a list or an image to the common fields, both read from the JSON node that the base
 * constructor also reads.
 */
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Facebook;

public sealed class GraphApiResult : Result, IGraphApiResult
{
    internal GraphApiResult(JsonNode response)
        : base(response)
    {
        // Null when "result" is an object, which the base class exposes as ResultDictionary
        // instead.
        ResultList = response["result"].ToPlainValue() as IReadOnlyList<object?>;
        Texture = response["picture"] is { } picture ? Texture.Decode(Convert.FromBase64String(picture.AsText)) : null;
    }

    public IReadOnlyList<object?>? ResultList { get; }

    public Texture? Texture { get; }

    public override string ToString() => $"{nameof(GraphApiResult)} :: HasTexture={Texture != null}\n{base.ToString()}";
}
