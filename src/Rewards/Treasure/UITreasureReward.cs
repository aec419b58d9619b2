namespace KyrraSDK.UI;

/// <summary>The page of one prize of a chest.</summary>
public sealed class UITreasureReward : Component
{
    public Label rewardTitle = null!;
    public RawImage icon = null!;

    public void Refresh(TreasureReward reward)
    {
        rewardTitle.SetPlainText(reward.displayName);
        ServerDataBaseClass.AssignTextureToRawImage(reward.imageUrl, icon);
    }
}
