namespace Driftrow.StandIns.WebViews;

/// <summary>A link of an ad page. A click opens nothing; it is only reported to the app.</summary>
/// <param name="GameId">The linked game, on a page with several; null for a link of the whole ad.</param>
/// <param name="ClickAddresses">The game's click tracking addresses.</param>
/// <param name="ImpressionAddresses">The game's impression tracking addresses.</param>
public sealed record PageLink(string? GameId, IReadOnlyList<string> ClickAddresses, IReadOnlyList<string> ImpressionAddresses);
