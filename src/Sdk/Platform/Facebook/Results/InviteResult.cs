/*
 * Reads an invite's request id and recipients from the "result" object of the plug-in's response.
 */
using Driftrow.Engine.Json;
using Norvella.Utility;

namespace Norvella.Facebook;

public sealed class InviteResult : Result, IInviteResult
{
    internal InviteResult(JsonNode response)
        : base(response)
    {
        RequestId = response["result"]?["request"]?.AsText;
        // The parentheses end the null-conditional chain, so ToStringList runs even on null and
        // gives an empty list.
        Recipients = (response["result"]?["to"]).ToStringList();
    }

    public string? RequestId { get; }

    public IReadOnlyList<string> Recipients { get; }

    public override string ToString() =>
        $"{nameof(InviteResult)} :: RequestId={RequestId}, Recipients={string.Join(",", Recipients)}\n{base.ToString()}";
}
