/*
 * Reads the post's id from the "result" object; the id is null when either is missing.
 */
using Driftrow.Engine.Json;

namespace Norvella.Facebook;

public sealed class ShareResult : Result, IShareResult
{
    internal ShareResult(JsonNode response)
        : base(response) => PostId = response["result"]?["post_id"]?.AsText;

    public string? PostId { get; }

    public override string ToString() => $"{nameof(ShareResult)} :: PostId={PostId}\n{base.ToString()}";
}
