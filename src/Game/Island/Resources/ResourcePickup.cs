/// <summary>A unit that lies about until the player touches it.</summary>
public sealed class ResourcePickup : Component
{
    public ResourceManager.Type resource;

    /// <summary>How many were thrown out together.</summary>
    public int totalItems;

    // TODO
}
