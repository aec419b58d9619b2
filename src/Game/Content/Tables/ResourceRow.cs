namespace Driftrow.Content.Tables;

/// <summary>A resource, with the animal that helps with it.</summary>
public sealed class ResourceRow : TableRow
{
    public ResourceManager.Type Resource { get; set; }

    public string Name { get; set; } = "";

    /// <summary>What one unit brings at first.</summary>
    public float Value { get; set; }

    /// <summary>The price of a producer and of a worker, and the scale of rewards while it is the player's best.</summary>
    public float Unlock { get; set; }

    /// <summary>Seconds in which a workshop makes one by itself.</summary>
    public float Seconds { get; set; }

    public CharacterManager.Characters Helper { get; set; }

    public string HelperName { get; set; } = "";

    internal override object Key => Resource;
}
