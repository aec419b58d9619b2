/// <summary>A dropped item that the player collects by touching it.</summary>
public sealed class ResourcePickup : Component
{
    /// <summary>The size of the pickup trigger as a multiple of the item's size.</summary>
    private const float TriggerScale = 3;

    /// <summary>
    /// The total value of one producer's coins, as a fraction of <see cref="ResourceManager.highestResourceUnlockValue"/>.
    /// </summary>
    private const double CoinRewardFraction = 0.6 * 0.5;

    private const float FlightHeight = 2;

    public ResourceManager.Type resource;

    /// <summary>The number of pickups that share the producer's total value.</summary>
    public int totalItems;

    protected override void OnCreated()
    {
        var box = Get<MeshRenderer>()?.LocalBounds ?? new Box(new Vector3(-0.5f), new Vector3(0.5f));
        Object.Add<BoxCollider>(c => c.Fit(box));
        Object.Add<BoxCollider>(c =>
        {
            c.Fit(box);
            c.Size *= TriggerScale;
            c.IsTrigger = true;
        });
        PrestigeManager.onPrestige.Add(Remove);
    }

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(Remove);

    protected override void OnContactStay(Contact contact)
    {
        if (contact.Object.GetInParents<Player>() is not { Enabled: true } player)
            return;
        // An item that does not fit stays until the player has room for it.
        if (resource != ResourceManager.Type.COIN && player.inventory is { isFull: true })
            return;
        if (resource == ResourceManager.Type.COIN)
            PayCoins(player);
        else
            GiveItem(player);
        // Destroying it now keeps a second contact in the same frame from collecting it again.
        Scenes.Destroy(Object);
    }

    /// <summary>Destroys the pickup when a prestige replaces the raft.</summary>
    private void Remove() => Scenes.Destroy(Object);

    private void PayCoins(Player player)
    {
        var amount = ResourceManager.highestResourceUnlockValue * CoinRewardFraction / totalItems;
        Currencies.money.Add(amount);
        FXManager.MakeAmountCoin(amount, Transform.Position, player.Transform, FlightHeight, withExplosion: false);
    }

    private void GiveItem(Player player)
    {
        player.inventory?.AddResource(resource, 1);
        FXManager.MakeResource(resource, 1, Transform.Position, player.Transform.Position, FlightHeight);
    }
}
