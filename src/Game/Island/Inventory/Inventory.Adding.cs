public sealed partial class Inventory
{
    /// <summary>Adds items, as many as fit.</summary>
    /// <returns>
    /// Whether some did not fit, and by how much: below 0 when the resource's own limit cut them, above 0 when the
    /// inventory is full.
    /// </returns>
    public (bool clamped, float excess) AddResource(ResourceManager.Type resource, int amount)
    {
        var item = Find(resource);
        if (item == null)
            contents.Add(item = new Item { resource = resource });
        item.amount += amount;
        var excess = ClampToLimits(item, amount);
        if (excess == 0)
            onItemAdded.Invoke(new Item { resource = resource, amount = amount });
        NotifyAndSave();
        return (excess != 0, excess);
    }

    /// <summary>Clamps an item to the limits and returns the excess, which is negative if the resource's own limit applied.</summary>
    private int ClampToLimits(Item item, int added)
    {
        if (FindLimit(item.resource) is { } limit && item.amount > limit.max)
        {
            var tooMuch = item.amount - limit.max;
            item.amount = limit.max;
            return -tooMuch;
        }

        if (maximumInventorySize <= 0 || totalItems <= maximumInventorySize)
            return 0;
        // Never remove items that were already held, even if the capacity has since shrunk.
        var excess = Math.Min(totalItems - maximumInventorySize, Math.Max(0, added));
        item.amount -= excess;
        return excess;
    }
}
