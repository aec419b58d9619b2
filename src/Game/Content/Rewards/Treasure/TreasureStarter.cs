using KyrraSDK;
using KyrraSDK.API.Player;

namespace Driftrow.Content.Rewards;

/// <summary>Gives the treasure settings the game's chest, and starts their loop after the first login.</summary>
public sealed class TreasureStarter : Component
{
    protected override void OnStarted()
    {
        if (TreasureSettings.instance is not { } settings)
            return;
        settings.treasureTemplate = ChestModel.Template;
        // Hired animals share the player's layer.
        settings.canCollect = static other => other == Player.instance?.Object && !GameManager.isMinigameActive;
        if (PlayerAPI.isLoggedIn)
            StartLoop();
        else
            PlayerAPI.onLoggedIn += StartLoop;
    }

    private void StartLoop()
    {
        PlayerAPI.onLoggedIn -= StartLoop;
        if (!KyrraSDK.Settings.KyrraSettings.reviewMode)
            TreasureSettings.instance?.Init();
    }
}
