using KyrraSDK;

namespace Driftrow.Content.Rewards;

/// <summary>Builds the rewards client's objects in the game scene. They stay inactive until the tutorial is over.</summary>
public static class RewardsRoot
{
    public static SceneObject Build(Canvas hud)
    {
        var root = new SceneObject("Rewards");
        root.SetActive(false);
        root.Add<KyrraStarter>();
        var tile = RewardsHud.Build(root.Transform, hud);
        var dashboard = DashboardScreen.Build(root.Transform);
        LoginScreen.Build(root.Transform);
        DiscordScreen.Build(root.Transform);
        TreasureScreens.Build(root.Transform);
        PiggyScreen.Build(root.Transform);
        OnboardingTour.Build(root.Transform, tile, dashboard);
        MessageScreen.Build(root.Transform);
        new SceneObject("Rewards Switch").Add<ActivateAfterTutorial>(s => s.target = root);
        return root;
    }
}
