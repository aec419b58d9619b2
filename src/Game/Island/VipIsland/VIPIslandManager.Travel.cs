/// <summary>Travelling to the island and back.</summary>
public sealed partial class VIPIslandManager
{
    /// <summary>Seconds of real time for which the travel screen is shown.</summary>
    private const float TravelTime = 3;

    private const float ReadyTime = 4;

    /// <summary>Starts a trip to the island.</summary>
    public void SetUpLevel()
    {
        ShowTravelScreen("Travelling to island...");
        vipCharacter.Enabled = false;
        vipLevel.SetActive(true);
        SetPlayerEnabled(false);
        vipCharacter.inventory!.Clear();
        vipCharacter.Transform.Position = vipCharacterStartPos;
        AllowEvents(false);
        BorrowedCamera.Follow(this, vipCharacter.Transform);
        UIHudScreen.instance?.inventoryDisplay?.SetInventory(vipCharacter.inventory);
        this.After(TravelTime, Arrive);
    }

    /// <summary>Ends the trip and returns to the raft.</summary>
    public void EndVIPLevel()
    {
        ShowTravelScreen("Travelling to raft...");
        this.After(TravelTime, () => transitionScreen.SetActive(false));
        timer = 0;
        isPlaying = false;
        setReward = false;
        SetPlayerEnabled(true);
        AllowEvents(true);
        if (UIHudScreen.instance is { } hud)
        {
            hud.ShowTimer(false);
            hud.inventoryDisplay?.SetInventory(player.inventory!);
        }

        BorrowedCamera.GiveBack(this, snap: true);
        vipLevel.SetActive(false);
    }

    private void Arrive()
    {
        transitionScreen.SetActive(false);
        foreach (var word in new[] { "READY!", "SET!", "GO!" })
            UITextPopUp.QueueText(word);
        this.After(
            ReadyTime,
            () =>
            {
                StartCountdown();
                vipCharacter.Enabled = true;
            }
        );
    }

    private void ShowTravelScreen(string text)
    {
        transitionScreen.SetActive(true);
        transitionText.Text = text;
    }

    /// <summary>Enables or disables the player and its controller, so that it triggers no actions or payments during a trip.</summary>
    private void SetPlayerEnabled(bool enabled)
    {
        player.controller.Enabled = enabled;
        player.Enabled = enabled;
    }

    private static void AllowEvents(bool on)
    {
        if (SharkAttackManager.instance is { } sharks)
        {
            sharks.canSpawn = on;
            // End a running attack, since the player can't defend the tile.
            if (!on)
                sharks.shark.OrNull()?.Get<Shark>()?.OnDeath();
        }

        if (WorldManager.instance is { } world)
            world.canDoTidalWave = on;
        if (LootAnimalManager.instance is { } animals)
        {
            animals.canSpawnLoop = on;
            if (!on)
                animals.lootAnimal.OrNull()?.Get<LootAnimal>()?.Leave();
        }

        TimedUpgradeManager.instance?.ShowOffers(on);
    }
}
