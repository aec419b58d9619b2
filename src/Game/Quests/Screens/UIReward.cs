/// <summary>A reward as picture, kind and amount.</summary>
public sealed class UIReward : Component
{
    public Sprite moneyIcon = null!;
    public Image lootIcon = null!;
    public Label lootType = null!;
    public Label lootAmount = null!;

    public void Refresh(Reward reward) { } // TODO
}
