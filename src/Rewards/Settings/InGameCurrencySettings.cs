using KyrraSDK.Interfaces;

namespace KyrraSDK.Settings;

/// <summary>The game's own currency as a prize: its names, its icon and how much of it is won.</summary>
public class InGameCurrencySettings : IInGameCurrencyFormula
{
    public string currencyName = "";
    public string currencyPluralName = "";
    public Sprite? currencyIcon;

    public float lastReward
    {
        get => Preferences.GetFloat("KyrraSettings.lastInGameReward");
        set => Preferences.SetFloat("KyrraSettings.lastInGameReward", value);
    }

    public virtual float getInGameCurrencyReward() => lastReward = Chance.Range(100, 1000);

    public float getLastGameCurrencyReward() => lastReward;
}
