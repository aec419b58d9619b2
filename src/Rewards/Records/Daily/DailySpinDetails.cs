/// <summary>The player's spins so far.</summary>
public class DailySpinDetails : ServerData
{
    public double dailyCount;
    public string lastSpin = "";
    public double totalSpinCount;

    public override string GetRequestURL() => "userDailySpin";
}
