using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using KyrraSDK.DEV;

namespace Driftrow.Playtest.Restless;

/// <summary>Events that normally occur every few minutes or after an absence, caused more often so that they overlap with others.</summary>
public sealed partial class RestlessPlayer
{
    /// <summary>Triggers an event that normally occurs every few minutes, so that it overlaps with other features more often.</summary>
    private void TriggerRandomEvent()
    {
        if (FTUEManager.isOnboarding)
            return;
        var (name, trigger) = Pick<(string, Action)>([
            ("a chest", TreasureDevButtons.TestTreasureSpawn),
            ("a shark", static () => SharkAttackManager.instance!.waitTime = 0),
            ("an offer", OfferTrip),
            ("an interstitial", static () => SDKManager.Ads.ShowInterstitial("I_COLLECT")),
            ("points", KyrraDevButtons.AddQrix),
            ("a full piggy bank", KyrraDevButtons.ResetPiggyBank),
        ]);
        TriggerEvent(name, trigger);
    }

    /// <summary>Sends up to three tidal waves, each of which may begin during the one before.</summary>
    private void SendTidalWaves()
    {
        for (var waves = random.Next(1, 4); waves > 0 && IsOnRaft && WorldManager.instance is { canDoTidalWave: true } world; waves--)
        {
            TriggerEvent("a tidal wave", world.DoTidalWave);
            app.Run(RandomBetween(0, 3));
        }
    }

    private void CatchLootAnimal()
    {
        if (FTUEManager.isOnboarding || !IsOnRaft || LootAnimalManager.instance is not { canSpawnLoop: true } animals)
            return;
        CloseScreens();
        TriggerEvent("a loot animal", animals.test);
        if (animals.lootAnimal.OrNull()?.Get<LootAnimal>() is not { } animal)
            return;
        var camera = animal.movementType == LootAnimal.MovementType.UI ? animals.lootAnimalUICam : Camera.Main;
        if (camera?.WorldToScreen(animal.Transform.Position) is { } position)
            app.Click(new Vector2(position.X, position.Y));
        app.Run(0.7);
    }

    private void TriggerEvent(string name, Action trigger)
    {
        LogAction($"cause {name}");
        trigger();
        app.Run(0.5);
    }

    private static void OfferTrip()
    {
        if (UIVIPOffer.instance!.islandManager is { canShow: true } island && !VIPIslandManager.isPlaying)
            island.OfferVIPLevel();
    }
}
