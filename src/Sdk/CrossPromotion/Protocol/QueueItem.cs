/*
 * Carries one entry of a CrossPromoQueue.
 */
namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>One promoted game.</summary>
public sealed class QueueItem
{
    public string? productName;
    public string? productId;
    public List<QueueAsset?>? assets;
    /// <summary>
    /// Starts as an empty object, but can still be set to null.
    /// </summary>
    public CrossPromoClickTarget? clickTargets = new();
    public CrossPromoAnalytics? analytics;
    public string? creativeId;
    public string? creativeName;
    public string? deeplink;
    public string? clickTarget;
}
