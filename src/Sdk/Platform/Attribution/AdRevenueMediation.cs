/*
 * Mediation sources of ad revenue; LogAdRevenue maps them to the provider's ids, so LevelPlay is 0
 * here but is sent as 2.
 */
namespace Norvella.Attribution;

public enum AdRevenueMediation
{
    LevelPlay = 0,
    AppLovinMax = 1,
    Custom = 2,
    Direct = 3,
    Other = 4,
}
