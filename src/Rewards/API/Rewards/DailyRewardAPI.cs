namespace KyrraSDK.API.Rewards;

/// <summary>Holds one reward of the daily rewarded videos.</summary>
public class DailyRewardAPI
{
    public ServerData data = new();

    public class ServerData
    {
        public int user;
        public string rvId = "";
        public double rvReward;
        public bool claimed;
    }
}
