/*
 * Adds an invite's request id and recipients to the common result fields.
 */
namespace Norvella.Facebook;

public interface IInviteResult : IResult
{
    string? RequestId { get; }

    IReadOnlyList<string> Recipients { get; }
}
