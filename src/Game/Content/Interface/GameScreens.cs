namespace Driftrow.Content.Interface;

/// <summary>All screens of the game, closed.</summary>
public static class GameScreens
{
    public static void Build()
    {
        Markers.Build();
        QuestReward.Build();
        HutScreens.Sale();
        HutScreens.Craft();
        HutScreens.Warehouse();
    }
}
