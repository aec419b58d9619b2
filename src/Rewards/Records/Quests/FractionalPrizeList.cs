/*
 * Fetches the prize catalogue; an array response lands in list because RecordDecoder wraps arrays
 * under that key.
 */
namespace KyrraSDK;

/// <summary>The catalogue of fractional prizes.</summary>
public class FractionalPrizeList : ServerGetList<FractionalPrizeData>
{
    public List<FractionalPrizeData> list = [];

    public override string GetRequestURL() => "fractionalPrizes";

    public override List<FractionalPrizeData> GetList() => list;
}
