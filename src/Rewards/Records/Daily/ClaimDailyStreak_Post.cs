/// <summary>Claims today's reward of the daily streak.</summary>
public class ClaimDailyStreak_Post : ServerPostSigned
{
    public override string GetRequestURL() => "dailyStreak";
}
