namespace Norvella.CrossPromo;

/// <summary>One tracking request.</summary>
public class CrossPromoAnalyticsItem
{
    /// <summary>May contain the placeholders of <see cref="TrackingEvents"/>.</summary>
    public string? uri;
    public string? method;
    public bool openInForeground;
}
