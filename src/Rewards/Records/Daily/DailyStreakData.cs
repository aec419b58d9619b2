/// <summary>The coming days of the daily streak.</summary>
public class DailyStreakData : ServerGet
{
    public List<DailyStreakObject> list = [];

    public Action? OnClaimed;

    public override string GetRequestURL() => "dailyStreak";

    /// <summary>
    /// With the default of 30, the refresh after a claim would be refused if the list had been
    /// requested less than 30 seconds before.
    /// </summary>
    public override int GetRateLimit() => 1;

    /// <summary>
    /// Returns at once; the outcome reaches the screen later, through OnClaimed and the refreshed
    /// record.
    /// </summary>
    public Void ClaimDailyStreak()
    {
        UserDataManager.Post(
            new ClaimDailyStreak_Post(),
            (success, _) =>
            {
                if (success)
                    Guard.Raise(OnClaimed);
                // Requested after a failed claim as well, and after the OnClaimed handlers have
                // been raised.
                UserDataManager.RefreshData<DailyStreakData>();
            }
        );
        return Void.ReturnValue;
    }

    public void SubscribeButton_ClaimDailyStreak(Button button) => SubscribeButtonToEvent(button, () => ClaimDailyStreak());

    /// <summary>
    /// Each call adds another handler, so a list subscribed twice is invoked twice per claim.
    /// </summary>
    public void SubscribeToOnClaim(EventList<DailyStreakData> listeners) => OnClaimed += () => listeners.Invoke(this);

    public void SubscribeOnClaimNew(Driftrow.Engine.EventList listeners) => OnClaimed += listeners.Invoke;

    public Void Test() => Void.ReturnValue;
}
