/*
 * Requests "fetchDailyRvData"; a top-level array in the response fills list, which GetList hands
 * to the base class.
 */
namespace KyrraSDK;

/// <summary>Today's rewarded videos.</summary>
public class DailyRvList : ServerGetList<DailyRv>
{
    public List<DailyRv> list = [];

    public override string GetRequestURL() => "fetchDailyRvData";

    public override List<DailyRv> GetList() => list;
}
