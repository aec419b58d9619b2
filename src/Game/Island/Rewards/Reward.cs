/// <summary>One prize.</summary>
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

    public static Reward MakeMoneyReward(float amount) => new() { type = Type.MONEY, amount = amount }; // TODO

    public static Reward MakeResourceReward(ResourceManager.Type resource, float amount) =>
        new() { type = Type.RESOURCES, resource = resource, amount = amount };

    public static Reward MakeCosmeticReward(string id, Sprite icon) => new() { type = Type.COSMETIC, id = id, customIcon = icon };

    public void Init() { } // TODO

    public void Give() { } // TODO
}
