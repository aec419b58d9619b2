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

    internal override object Key => Resource;
}
