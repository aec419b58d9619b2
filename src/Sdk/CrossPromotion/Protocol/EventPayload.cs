/*
 * Describes one ad event and its promoted app, on top of the identifiers inherited from
 * PayloadBase.
 */
namespace Norvella.CrossPromo.WaterfallSource;

public sealed class EventPayload : PayloadBase
{
    public string? eventType;
    public string? adUnitType;
    public string? promotedAppName;
    public string? promotedAppId;
    public string? promotedAppType;
    public string? clickTrackingUrl;
    public string? assetUrl;
}
