using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Facebook;

public sealed class InviteResult : Result, IInviteResult
{
    internal InviteResult(JsonNode answer)
        : base(answer)
    {
        RequestId = answer["result"]?["request"]?.AsText;
        Recipients = (answer["result"]?["to"]).ToTexts();
    }

    public string? RequestId { get; }

    public IReadOnlyList<string> Recipients { get; }

    public override string ToString() =>
        $"{nameof(InviteResult)} :: RequestId={RequestId}, Recipients={string.Join(",", Recipients)}\n{base.ToString()}";
}
