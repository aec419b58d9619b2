/*
 * Connects the effect builders to the manager's fields, one template per field. Fill writes them
 * unconditionally, so a second call overwrites what they hold, and a new effect needs a line here
 * as well as its field.
 */
namespace Driftrow.Content.Effects;

/// <summary>Assigns the effect templates to the <see cref="FXManager"/>.</summary>
public static class EffectTable
{
    public static void Fill(FXManager manager)
    {
        manager.coin = Coins.Single();
        manager.amountCoin = Coins.WithAmount();
        manager.coinExplosion = Coins.Burst();
        manager.resource = Signs.Resource();
        manager.damageNumber = Signs.DamageNumber();
        manager.floatingText = Signs.FloatingText();
        manager.harvestParticle = Bursts.Harvest();
        manager.confetti = Bursts.Confetti();
        manager.splashFish = Splashes.Fish();
        manager.waterSplash = Splashes.Water();
        manager.goldenTool = GoldenTools.Place();
    }
}
