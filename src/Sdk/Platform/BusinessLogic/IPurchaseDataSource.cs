namespace Norvella.BusinessLogic;

/// <summary>Whether and when the player has paid. It survives restarts.</summary>
public interface IPurchaseDataSource
{
    event Action? PurchaseMade;

    bool WasPurchaseMade { get; }

    /// <summary>Local time; the minimum value when there was no purchase.</summary>
    DateTime LastPurchaseTime { get; }
}
