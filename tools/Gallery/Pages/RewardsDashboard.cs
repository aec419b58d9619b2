using Driftrow.Engine;
using Driftrow.Engine.Ui;
using KyrraSDK;
using KyrraSDK.UI;
using KyrraSDK.WebRequests;
using static Driftrow.Gallery.Pages.RewardsScene;

namespace Driftrow.Gallery.Pages;

/// <summary>The rewards tile and the dashboard's pages, filled with the backend's data.</summary>
public static class RewardsDashboard
{
    public const double Seconds = RewardsScene.Seconds;

    public static void Hud() => Open(static () => Press("gear"));

    public static void Quests() => Open(static () => ShowPage(DashboardPages.QUESTS));

    public static void QuestsAsGuest() => Open(static () => ShowPage(DashboardPages.QUESTS), asAccount: false, balance: 0);

    /// <summary>The quests page with the first day claimed and the second counting down.</summary>
    public static void QuestsClaimed() =>
        Open(static async () =>
        {
            await ShowPage(DashboardPages.QUESTS);
            Press("Claim");
        });

    /// <summary>The earn page with one offer completed.</summary>
    public static void Earn() =>
        Open(static async () =>
        {
            await ShowPage(DashboardPages.EARN);
            var list = UserDataManager.GetCurrentData<EarnList>()!;
            list.deals[0].completed = true;
            Scenes.FindFirst<KyrraUIEarnList>()!.Refresh(list);
        });

    /// <summary>The player page with one avatar bought and another selected.</summary>
    public static void Player() =>
        Open(static async () =>
        {
            await RequestHandler.DoPost("avatars/buy", JsonBody.Of(("avatarId", "avatar-penguin")), 0);
            await ShowPage(DashboardPages.PLAYER);
            Press("Avatar", 3);
        });

    public static void Rank() => Open(static () => ShowPage(DashboardPages.RANK), balance: 5200);

    public static void RankOfCommunity() =>
        Open(static async () =>
        {
            await ShowPage(DashboardPages.RANK);
            Press("Community", 1);
        });

    public static void Shop() => Open(static () => ShowPage(DashboardPages.SHOP));

    /// <summary>The shop page after a deposit, scrolled to the sold-out card.</summary>
    public static void ShopDeposited() =>
        Open(
            static async () =>
            {
                await RequestHandler.DoPost("shop/deposit/prize-picnic", JsonBody.Of(), 0);
                UserDataManager.RefreshWhenAllowed<User>();
                await ShowPage(DashboardPages.SHOP);
                KyrraUIShopList.instance!.GetInParents<ScrollView>()!.Normalized = default;
            },
            balance: 57
        );
}
