/*
 * Numbers the dashboard pages explicitly, so reordering the names changes no value.
 */
namespace KyrraSDK.UI;

public enum DashboardPages
{
    /// <summary>
    /// Also the default of an unassigned field.
    /// </summary>
    QUESTS = 0,
    EARN = 1,
    PLAYER = 2,
    RANK = 3,
    SHOP = 4,
}
