namespace KyrraSDK.UI;

/// <summary>The daily streak: a card for each claimed day, then one for each coming day.</summary>
public sealed class KyrraUIDailyStreak : Component
{
    public Template dayItemTemplate = null!;
    public KyrraUIDailyStreakAll allData = null!;
    public KyrraUiDailyStreakHistory historyData = null!;

    /// <summary>The parent element of the cards.</summary>
    public UiElement layout = null!;

    public readonly List<DailyRewardItem> items = [];

    public void Refresh()
    {
        items.DestroyAll();
        if (allData.Data is not { } coming || historyData.Data is not { } history)
            return;
        foreach (var day in coming.list)
            day.TimeLeftCorrected = day.timeLeft;
        KyrraUIReward[] days =
        [
            .. history.list.Select(static day => new KyrraUIReward
            {
                day = day.day,
                reward = day.reward,
                claimed = true,
            }),
            .. coming.list.Select(
                static (day, index) =>
                    new KyrraUIReward
                    {
                        day = day.day,
                        reward = day.reward,
                        timeLeft = day.timeLeft,
                        canClaim = index == 0 && day.timeLeft <= 0,
                        localStreakData = day,
                    }
            ),
        ];
        items.AddCards(dayItemTemplate, layout.Transform, days, static (card, day) => card.Refresh(day));
    }

    protected override void OnCreated()
    {
        allData.OnRefreshedEvent.Add(_ => Refresh());
        historyData.OnRefreshedEvent.Add(_ => Refresh());
    }

    /// <summary>The data of one day's card.</summary>
    public sealed class KyrraUIReward
    {
        public double reward;

        /// <summary>Hours until the day can be claimed.</summary>
        public double timeLeft;

        public double day;
        public double totalStreaks;
        public bool claimed;
        public bool canClaim;

        /// <summary>The server's record of a coming day; null for a claimed day.</summary>
        public DailyStreakObject? localStreakData;
    }
}
