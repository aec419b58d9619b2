using Driftrow.Widgets;
using KyrraSDK.Settings;

/// <summary>The game's coins as a prize of the rewards platform, scaled to the player's progress.</summary>
public sealed class DriftrowCurrencySettings : InGameCurrencySettings
{
    public DriftrowCurrencySettings() => currencyIcon = Icons.Of("coin");

    public override float getInGameCurrencyReward() => lastReward = 2 * ResourceManager.highestResourceUnlockValue;
}
