namespace KyrraSDK;

/// <summary>What a Discord mission asks for.</summary>
public class EventParameters
{
    public string gameId = "";

    /// <summary>In minutes.</summary>
    public int playTime;

    public int count;
    public int totalPacksOpened;
    public int level;
    public string resourceUnlocked = "";
    public int totalPagesFilled;
}
