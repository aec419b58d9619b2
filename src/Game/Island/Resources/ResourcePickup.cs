/// <summary>A unit that lies about until the player touches it.</summary>
public sealed class ResourcePickup : Component
{
    /// <summary>How much further than its own size it reaches for the player.</summary>
    private const float Reach = 3;

    /// <summary>The share of the reward scale that lies about as coins from one producer.</summary>
    private const double CoinShare = 0.6 * 0.5;

    private const float FlightHeight = 2;

    public ResourceManager.Type resource;

    /// <summary>How many were thrown out together.</summary>
    public int totalItems;

    protected override void OnCreated()
    {
        var box = Get<MeshRenderer>()?.LocalBounds ?? new Box(new Vector3(-0.5f), new Vector3(0.5f));
        Object.Add<BoxCollider>(c => c.Fit(box));
        Object.Add<BoxCollider>(c =>
        {
            c.Fit(box);
            c.Size *= Reach;
            c.IsTrigger = true;
        });
        PrestigeManager.onPrestige.Add(Remove);
    }

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(Remove);

    protected override void OnContactStay(Contact contact)
    {
        if (contact.Object.GetInParents<Player>() is not { Enabled: true } player)
            return;
        if (resource == ResourceManager.Type.COIN)
            PayCoins(player);
        else
            GiveItem(player);
        // A second touch in the same frame finds it gone.
        Scenes.Destroy(Object);
    }

    /// <summary>The raft on which it lies goes away.</summary>
    private void Remove() => Scenes.Destroy(Object);

    private void PayCoins(Player player)
    {
        var amount = ResourceManager.highestResourceUnlockValue * CoinShare / totalItems;
        Currencies.money.Add(amount);
        FXManager.MakeAmountCoin(amount, Transform.Position, player.Transform, FlightHeight, withExplosion: false);
    }

    private void GiveItem(Player player)
    {
        player.inventory?.AddResource(resource, 1);
        FXManager.MakeResource(resource, 1, Transform.Position, player.Transform.Position, FlightHeight);
    }
}
