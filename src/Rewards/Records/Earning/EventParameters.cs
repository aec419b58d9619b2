namespace KyrraSDK;

/// <summary>The requirements of a Discord mission.</summary>
public class EventParameters
{
    public string gameId = "";

    /// <summary>The required play time in minutes.</summary>
    public int playTime;

    public int count;
    public int totalPacksOpened;
    public int level;
    public string resourceUnlocked = "";
    public int totalPagesFilled;
}
