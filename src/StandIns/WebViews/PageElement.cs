using Driftrow.Engine.Graphics;

namespace Driftrow.StandIns.WebViews;

/// <summary>An element of an ad page, with everything that a view needs to draw it.</summary>
/// <param name="Tag">The tag name in lower case.</param>
public sealed record PageElement(string Tag)
{
    public IReadOnlyList<string> Classes { get; init; } = [];

    public IReadOnlyList<PageElement> Children { get; init; } = [];

    /// <summary>The text directly inside the element.</summary>
    public string Text { get; init; } = "";

    public Color? TextColor { get; init; }

    /// <summary>The background: empty, one colour, or the top and bottom colours of a gradient.</summary>
    public IReadOnlyList<Color> Background { get; init; } = [];

    /// <summary>The width, in units of a 1080-wide screen.</summary>
    public int? Width { get; init; }

    /// <summary>A picture embedded in the page as a "data:" URL.</summary>
    public Texture? Picture { get; init; }

    /// <summary>The ad's downloaded creative, if this element shows it.</summary>
    public PageCreative? Creative { get; init; }

    public PageLink? Link { get; init; }

    /// <summary>The links of this element and its descendants that name a game, one per game.</summary>
    public IEnumerable<PageLink> Games => AllLinks().Where(static link => link.GameId != null).DistinctBy(static link => link.GameId);

    private IEnumerable<PageLink> AllLinks() => Children.SelectMany(static child => child.AllLinks()).Prepend(Link).OfType<PageLink>();
}
