namespace KyrraSDK;

/// <summary>The raffles.</summary>
public class RewardDataList : ServerGetList<RewardData>
{
    public List<RewardData> list = [];

    public override string GetRequestURL() => "userRewards";

    public override int GetRateLimit() => 2;

    public override List<RewardData> GetList() => list;

    public List<RewardData> AllRewards => list;

    /// <summary>The raffles whose draw date is in the future. Raffles with an unparsable date are excluded.</summary>
    public List<RewardData> ActiveRewards =>
        list.FindAll(static raffle =>
            !raffle.isDrawn
            && DateTimeOffset.TryParse(raffle.drawDate, out var draw)
            && draw.ToUnixTimeMilliseconds() > Clock.NowWithOffset.ToUnixTimeMilliseconds()
        );

    public List<RewardData> PreviousRewards => list.FindAll(static raffle => raffle.isDrawn);
}
