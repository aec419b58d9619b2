/// <summary>Collection of the stock by the player.</summary>
public sealed partial class WarehouseBuilding
{
    /// <summary>Seconds between the icons of two resources.</summary>
    private const float IconDelay = 0.2f;

    public bool AllowUseCollect(BaseCharacter user) => user is Player;

    public void BeginCollect(BaseCharacter user) => onPlayerCollect.Invoke();

    /// <summary>Gives the player as much as it can carry, the newest resource first.</summary>
    private void HandOut(Player player)
    {
        if (player.inventory is not { } carried)
            return;
        var iconCount = 0;
        for (var i = inventory.contents.Count - 1; i >= 0; i--)
        {
            var resource = inventory.contents[i].resource;
            var amount = Math.Min(inventory.contents[i].amount, carried.emptySpaces);
            if (amount <= 0)
                continue;
            carried.AddResource(resource, amount);
            inventory.ConsumeResource(resource, amount);
            this.After(IconDelay * iconCount++, () => PlayHandOutEffect(resource, amount, player));
        }
    }
}
