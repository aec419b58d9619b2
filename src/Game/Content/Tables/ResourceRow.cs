using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Sources;
using Driftrow.Widgets;

namespace Driftrow.Content.Tables;

/// <summary>A row of resources.csv: a resource and its helper animal.</summary>
public sealed class ResourceRow : TableRow
{
    public ResourceManager.Type Resource { get; set; }

    public string Name { get; set; } = "";

    /// <summary>The sale price of one unit before upgrades.</summary>
    public float Value { get; set; }

    /// <summary>The base price of a producer and of a helper. It also scales rewards while this is the player's best resource.</summary>
    public float Unlock { get; set; }

    /// <summary>The seconds that a workshop needs to produce one unit while idle.</summary>
    public float Seconds { get; set; }

    public CharacterManager.Characters Helper { get; set; }

    public string HelperName { get; set; } = "";

    public Sprite Icon => Icons.Of(IconName);

    private string IconName => Resource.ToString().ToLowerInvariant();

    /// <summary>Whether the name is that of a resource other than coins. Enum.TryParse alone accepts any number.</summary>
    internal static bool IsGoods(string name) =>
        Enum.TryParse<ResourceManager.Type>(name, out var resource) && resource != ResourceManager.Type.COIN && resource.ToString() == name;

    internal override object Key => Resource;

    internal override IEnumerable<string> Problems
    {
        get
        {
            if (Value < 1)
                yield return "a unit must sell for at least a coin";
            if (Unlock < 1)
                yield return "the producer must cost at least a coin";
            if (Seconds < 1)
                yield return "a workshop needs at least a second";
            if (!ItemCatalog.Has(Resource))
                yield return $"ItemCatalog has no model for {Resource}";
            if (Icon == Sprite.Blank)
                yield return $"there is no icon \"{IconName}\"";
            if (Resource == ResourceManager.Type.COIN)
                yield break;
            if (!SourceCatalog.Has(Resource))
                yield return $"SourceCatalog has no model for {Resource}";
            if (!AnimalCatalog.Helpers.ContainsKey(Helper))
                yield return $"AnimalCatalog.Helpers has no model for {Helper}";
        }
    }
}
