using Driftrow.Engine.Json;

namespace Norvella.Facebook;

public sealed class ShareResult : Result, IShareResult
{
    internal ShareResult(JsonNode answer)
        : base(answer) => PostId = answer["result"]?["post_id"]?.AsText;

    public string? PostId { get; }

    public override string ToString() => $"{nameof(ShareResult)} :: PostId={PostId}\n{base.ToString()}";
}
