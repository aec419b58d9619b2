using Driftrow.Engine.Graphics;

namespace Norvella.Facebook;

public interface IGraphApiResult : IResult
{
    /// <summary>Null unless the answer is a list.</summary>
    IReadOnlyList<object?>? ResultList { get; }

    /// <summary>Null unless the answer is a picture.</summary>
    Texture? Texture { get; }
}
