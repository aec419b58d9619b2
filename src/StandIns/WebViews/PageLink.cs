namespace Driftrow.StandIns.WebViews;

/// <summary>A link of an ad page. It opens nothing itself; the app hears of the click.</summary>
/// <param name="GameId">The game that it stands for, on a page with several; null for the ad as a whole.</param>
/// <param name="ClickAddresses">The game's click tracking addresses.</param>
/// <param name="ImpressionAddresses">The game's impression tracking addresses.</param>
public sealed record PageLink(string? GameId, IReadOnlyList<string> ClickAddresses, IReadOnlyList<string> ImpressionAddresses);
