using Driftrow.Engine.Graphics;

namespace Norvella.Facebook;

public interface IGraphApiResult : IResult
{
    /// <summary>The response as a list; null for other responses.</summary>
    IReadOnlyList<object?>? ResultList { get; }

    /// <summary>The response as an image; null for other responses.</summary>
    Texture? Texture { get; }
}
