/// <summary>Shows a reward's icon, type and amount.</summary>
public sealed class UIReward : Component
{
    public Sprite moneyIcon = null!;
    public Image lootIcon = null!;
    public Label lootType = null!;
    public Label lootAmount = null!;

    public void Refresh(Reward reward)
    {
        switch (reward.type)
        {
            case Reward.Type.COSMETIC:
                // A cosmetic shows its id as the type, and the empty amount clears the text of an
                // earlier reward.
                Show(reward.customIcon, reward.id, "");
                break;
            // Without data for the resource the guard fails and no other case matches, so the
            // labels and icon keep their previous content.
            case Reward.Type.RESOURCES when ResourceManager.GetData(reward.resource) is { } resource:
                Show(resource.icon, resource.name, Currency.Format(reward.amount, 0));
                break;
            case Reward.Type.MONEY:
                Show(moneyIcon, "Money", Currency.Format(reward.amount));
                break;
        }
    }

    private void Show(Sprite? icon, string kind, string amount)
    {
        lootIcon.Sprite = icon;
        lootType.Text = kind;
        lootAmount.Text = amount;
    }
}
