public sealed partial class Inventory
{
    public sealed class Item
    {
        public ResourceManager.Type resource;
        public int amount;
    }

    /// <summary>An amount of a resource to remove.</summary>
    public sealed class Consumption
    {
        public ResourceManager.Type resource;
        public int amount;

        public Consumption() { }

        public Consumption(ResourceManager.Type resource, int amount)
        {
            this.resource = resource;
            this.amount = amount;
        }

        public Consumption(Item item)
            : this(item.resource, item.amount) { }
    }

    public sealed class Limit
    {
        public ResourceManager.Type resource;
        /// <summary>
        /// Applied only when items are added: with a max of 10, adding 5 to 8 keeps 10 and returns
        /// an excess of -3.
        /// </summary>
        public int max;
    }

    public sealed class SaveData
    {
        /// <summary>
        /// Save writes the names list, resource and amount as literal text, so renaming one of
        /// these fields needs the same change there.
        /// </summary>
        public List<Item> list = [];
    }
}
