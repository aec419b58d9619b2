namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>The More Games catalogue: its page, and the targets and tracking requests of its games by bundle id.</summary>
public sealed class MoreGamesResponse
{
    public string? htmlUrl;
    public Dictionary<string, CrossPromoClickTarget?>? clickTargets;
    public Dictionary<string, CrossPromoAnalytics?>? analytics;
}
