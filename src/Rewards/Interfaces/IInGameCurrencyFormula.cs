namespace KyrraSDK.Interfaces;

/// <summary>Computes a prize in the game's own currency.</summary>
public interface IInGameCurrencyFormula
{
    /// <summary>Computes a prize and stores it as the last prize.</summary>
    float getInGameCurrencyReward();

    float getLastGameCurrencyReward();
}
