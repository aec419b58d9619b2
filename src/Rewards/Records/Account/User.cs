namespace KyrraSDK;

/// <summary>The logged-in player.</summary>
public class User : ServerGet
{
    public string id = "";

    /// <summary>The player's QRIX.</summary>
    public double balance;

    public int timeZone;
    public bool claimedFirstLoot;
    public string email = "";
    public string primaryEmail = "";
    public string name = "";
    public string surname = "";
    public string gmail = "";
    public string facebook = "";
    public List<GamesData> myGames = [];

    /// <summary>"USER" for an account, "GUEST" otherwise.</summary>
    public string role = "";

    public override string GetRequestURL() => "Users/Me";

    public override int GetRateLimit() => PlayerAPI.isLoggedIn ? 2 : 0;

    public float Get_Balance() => (float)balance;

    public string Get_ActiveEmail() => primaryEmail;

    public bool Get_HasActiveEmail() => primaryEmail.Length > 0;

    public bool Get_IsUsingSamsungDevice() =>
        AppInfo.DeviceModel.Contains("samsung", StringComparison.OrdinalIgnoreCase)
        || AppInfo.DeviceModel.Contains("sm", StringComparison.OrdinalIgnoreCase);
}
