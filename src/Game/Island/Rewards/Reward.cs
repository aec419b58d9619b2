/// <summary>A reward of money, resources or a cosmetic item.</summary>
public sealed class Reward
{
    public Type type;
    public ResourceManager.Type resource;
    public float amount;
    public string id = "";
    public Sprite? customIcon;

    public enum Type
    {
        MONEY = 0,
        RESOURCES = 1,
        COSMETIC = 2,
    }

    public static Reward MakeMoneyReward(float amount) =>
        new() { type = Type.MONEY, amount = amount > 0 ? amount : ResourceManager.highestResourceUnlockValue };

    public static Reward MakeResourceReward(ResourceManager.Type resource, float amount) =>
        new()
        {
            type = Type.RESOURCES,
            resource = resource,
            amount = amount,
        };

    public static Reward MakeCosmeticReward(string id, Sprite icon) =>
        new()
        {
            type = Type.COSMETIC,
            id = id,
            customIcon = icon,
        };

    /// <summary>Sets an unspecified money amount to <see cref="ResourceManager.highestResourceUnlockValue"/>.</summary>
    public void Init()
    {
        if (type == Type.MONEY && amount == 0)
            amount = ResourceManager.highestResourceUnlockValue;
    }

    /// <summary>Hands out money and goods. A cosmetic item is handed out by the screen that shows it.</summary>
    public void Give()
    {
        if (type == Type.MONEY)
            Currencies.money.Add(amount);
        else if (type == Type.RESOURCES)
            Player.instance?.inventory?.AddResource(resource, (int)MathF.Floor(amount));
    }
}
