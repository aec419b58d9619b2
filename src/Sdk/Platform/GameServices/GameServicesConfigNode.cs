/*
 * Holds the sign-in settings and, for each platform, the lists that map local names to platform
 * ids.
 */
namespace Norvella.GameServices;

public sealed class GameServicesConfigNode : ConfigNode
{
    public const string ConfigKey = "GameServices";

    /// <summary>Whether the silent sign-in at start-up is skipped.</summary>
    public bool manualAuthentication;
    public string applicationId = "";
    public string webClientId = "";
    /// <summary>
    /// AndroidGameServicesService searches its lists from the end, so a later entry overrides an
    /// earlier one of the same name.
    /// </summary>
    public List<GameServicesDataContainer> androidLeaderboards = [];
    public List<GameServicesDataContainer> androidAchievements = [];
    public List<GameServicesDataContainer> iosLeaderboards = [];
    public List<GameServicesDataContainer> iosAchievements = [];

    public override string Key => ConfigKey;
}
