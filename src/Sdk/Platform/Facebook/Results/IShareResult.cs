/*
 * Adds the post's id, which may be null, to the common fields.
 */
namespace Norvella.Facebook;

public interface IShareResult : IResult
{
    string? PostId { get; }
}
