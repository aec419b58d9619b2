namespace Norvella.CrossPromo;

/// <summary>The tracking requests of a promoted game, as the backend sends them.</summary>
public sealed class CrossPromoAnalytics
{
    public List<CrossPromoAnalyticsItem>? onClick;
    public List<CrossPromoAnalyticsItem>? onImpression;

    public sealed class CrossPromoAnalyticsItem : CrossPromo.CrossPromoAnalyticsItem;
}
