/*
 * Holds the device and app identifiers that EventPayload inherits.
 */
namespace Norvella.CrossPromo.WaterfallSource;

public class PayloadBase
{
    public string? idfa;
    public string? idfv;
    public string? appId;
}
