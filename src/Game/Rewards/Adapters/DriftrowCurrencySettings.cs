using Driftrow.Widgets;
using KyrraSDK.Settings;

/// <summary>Coins as a prize of the rewards platform, scaled to how far the player has come.</summary>
public sealed class DriftrowCurrencySettings : InGameCurrencySettings
{
    public DriftrowCurrencySettings() => currencyIcon = Icons.Of("coin");

    public override float getInGameCurrencyReward() => lastReward = 2 * ResourceManager.highestResourceUnlockValue;
}
