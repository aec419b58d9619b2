/*
 * Carries the texts, the media and store addresses and the reward figures of one game, without
 * logic; strings start empty rather than null, so a new instance can be read at once.
 */
namespace KyrraSDK;

/// <summary>A game that the user has played.</summary>
public class GamesData
{
    public string id = "";
    public string name = "";
    public string description = "";
    public string imageUrl = "";
    public string iconUrl = "";
    public string url = "";
    public string gifUrl = "";
    public string videoUrl = "";
    public string appleUrl = "";
    public string androidUrl = "";
    public string type = "";
    public float rewardMultiplier;
    public float offerwallReward;
    public float offerwallTime;
}
