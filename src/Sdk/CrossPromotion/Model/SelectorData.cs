using System.Globalization;

namespace Norvella.CrossPromo;

/// <summary>
/// The settings that distribute an ad unit's shows between ad networks and cross-promotion. A pattern has one letter for each show: "m" for
/// the mediation, "c" for cross-promotion, "b" for a bidding provider.
/// </summary>
public sealed class SelectorData
{
    public const string InitialDefaultPattern = "mmmm";
    public const string InitialPayerPattern = "mcm";

    public string adUnit = "";

    /// <summary>The pattern for players who have not made a purchase.</summary>
    public string defaultPattern = InitialDefaultPattern;
    public bool payerPatternOn;
    public string payerPattern = InitialPayerPattern;
    public bool ecpmOn;
    public float ecpmThreshold;
    public int timeoutMs;
    public bool loopPayerPattern;
    public bool persistData = true;
    public bool useOpenRtbInNoFill = true;
    public float openRtbBidFloor;

    public override string ToString()
    {
        var text = "";
        if (defaultPattern != InitialDefaultPattern)
            text += $"D: {defaultPattern}, ";
        if (payerPattern != InitialPayerPattern)
            text += $"Payer: {payerPattern}, ";
        if (ecpmOn)
            text += string.Create(CultureInfo.InvariantCulture, $"eCPM: {ecpmThreshold}, ");
        return text + $"Timeout: {timeoutMs}, ";
    }
}
