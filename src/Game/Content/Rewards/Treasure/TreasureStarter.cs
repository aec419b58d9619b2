using KyrraSDK;
using KyrraSDK.API.Player;

namespace Driftrow.Content.Rewards;

/// <summary>Assigns the game's chest template to the treasure settings, and starts polling for chests after the first login.</summary>
public sealed class TreasureStarter : Component
{
    protected override void OnStarted()
    {
        if (TreasureSettings.instance is not { } settings)
            return;
        // Unless the spawner freezes the chest, it needs a solid collider, or it would fall through the deck.
        var isFrozen = settings.treasureSpawner.GetInstance() is TreasureSpawnerStatic;
        settings.treasureTemplate = isFrozen ? ChestModel.Template : ChestModel.Solid;
        // Compare objects, not layers: hired animals are on the player's layer too.
        settings.canCollect = static other => other == Player.instance?.Object && !GameManager.isMinigameActive;
        if (PlayerAPI.isLoggedIn)
            StartLoop();
        else
            PlayerAPI.onLoggedIn += StartLoop;
    }

    private void StartLoop()
    {
        PlayerAPI.onLoggedIn -= StartLoop;
        TreasureSettings.instance?.Init();
    }
}
