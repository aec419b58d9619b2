using Driftrow.Engine;

namespace Driftrow.StandIns.Store;

/// <summary>The view model of a game's store page.</summary>
public sealed class StoreSheet
{
    private readonly AppStore store;

    internal StoreSheet(AppStore store, string vendor, string bundleId)
    {
        this.store = store;
        Vendor = vendor;
        BundleId = bundleId;
    }

    /// <summary>Raised once, when the sheet closes.</summary>
    public event Action? Closed;

    /// <summary>The package name of the requested store.</summary>
    public string Vendor { get; }

    public string BundleId { get; }

    /// <summary>Null when the store does not offer the game.</summary>
    public StoreListing? Listing => store.Find(BundleId);

    /// <summary>Whether this is the page of the running game, where a player would rate it.</summary>
    public bool IsOwnGame => BundleId == AppInfo.Identifier;

    public bool IsInstalled => store.IsInstalled(BundleId);

    public bool IsClosed { get; private set; }

    public void Install() => store.Install(BundleId);

    public void Close()
    {
        if (IsClosed)
            return;
        IsClosed = true;
        Closed?.Invoke();
    }
}
