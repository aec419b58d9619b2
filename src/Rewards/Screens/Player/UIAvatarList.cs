/*
 * Replaces all cards on each refresh of the catalogue, so their selection state ends too; enabling
 * the list also requests the equipped and owned avatars that the cards draw on.
 */
namespace KyrraSDK.UI;

/// <summary>The avatar catalogue, as cards below its own object.</summary>
public sealed class UIAvatarList : ServerDataListener<AvatarGet>
{
    public Template avatarItemTemplate = null!;
    public readonly List<UIAvatarItem> avatarItems = [];

    public override void OnRefresh(AvatarGet data)
    {
        avatarItems.DestroyAll();
        avatarItems.AddCards(avatarItemTemplate, Transform, data.list, static (card, avatar) => card.Refresh(avatar));
    }

    protected override void OnEnabled()
    {
        RefreshData(true);
        UserDataManager.RefreshForPage<AvatarGetCurrent>();
        UserDataManager.RefreshForPage<AvatarGetUser>();
    }
}
