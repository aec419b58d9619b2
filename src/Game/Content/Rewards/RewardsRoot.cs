using KyrraSDK;

namespace Driftrow.Content.Rewards;

/// <summary>The rewards client in the game scene. Everything below its root stays off until the tutorial is over.</summary>
public static class RewardsRoot
{
    public static SceneObject Build(Canvas hud)
    {
        var root = new SceneObject("Rewards");
        root.SetActive(false);
        root.Add<KyrraStarter>();
        RewardsHud.Build(root.Transform, hud);
        DashboardScreen.Build(root.Transform);
        MessageScreen.Build(root.Transform);
        new SceneObject("Rewards Switch").Add<ActivateAfterTutorial>(s => s.target = root);
        return root;
    }
}
