namespace Driftrow.Backend.Rewards;

/// <summary>The fixed URLs at which the client reaches the rewards platform.</summary>
public static class RewardsAddresses
{
    public const string Host = "kyrra.example";
    public const string PagesPath = "/rewards/";
    public const string ApiPath = PagesPath + "api/v1/";
    public const string Pages = "https://" + Host + PagesPath;
    public const string Api = "https://" + Host + ApiPath;

    public static string Picture(string file) => $"{Pages}pictures/{file}";
}
