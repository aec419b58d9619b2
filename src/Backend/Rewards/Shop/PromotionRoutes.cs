/*
 * Answers from the catalog alone, apart from the player's id, and changes nothing. The banner and
 * the store page describe the same PromotedGame, and the banner's storeUrl leads to that page. The
 * quest prize is a nested tree of quests and tasks with fixed progress: the first quest is active
 * and nothing is completed or claimable.
 */
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>Routes for promotions: the banner and store page of another game, and the prize for a chain of quests.</summary>
internal static class PromotionRoutes
{
    public static void Map(RewardsRouter router)
    {
        router.Get("cross-promo/{id}", Banner);
        router.Page("store", StorePage);
        router.Get("userFractionalPrizes", DescribeQuestPrize);
    }

    /// <summary>
    /// The catalog has a single promoted game, so another id is refused as not found; case is
    /// ignored.
    /// </summary>
    private static object Banner(RewardsRequest request)
    {
        var game = request.Catalog.PromotedGame;
        if (!game.Id.Equals(request.Route("id"), StringComparison.OrdinalIgnoreCase))
            throw RequestRefusedException.NotFound("game");
        return new { url = RewardsAddresses.Picture(game.Picture), storeUrl = RewardsAddresses.Pages + "store" };
    }

    private static IResult StorePage(RewardsRequest request)
    {
        // The picture's address is relative to the page, which works because RewardsService maps
        // the pictures next to it under PagesPath.
        var game = request.Catalog.PromotedGame;
        return Html.Page(
            game.Name,
            Html.Of(
                $"""
                <img class="wide" src="pictures/{game.Picture}" alt=""><p>{game.Description}</p>
                <p>This game is made up, so there is nothing to install.</p>
                """
            )
        );
    }

    private static object DescribeQuestPrize(RewardsRequest request)
    {
        var prize = request.Catalog.QuestPrize;
        var picture = RewardsAddresses.Picture(prize.Picture);
        // Ids come from positions counted from 1: for a prize "p", the second quest is "p-2" and
        // its third task "p-2-3". Reordering the quests in the catalog therefore changes which
        // quest an id means. The sequences are lazy and run when the router serialises the
        // response.
        var quests = prize.Quests.Select(
            (tasks, index) =>
                new
                {
                    id = $"{prize.Id}-{index + 1}",
                    order = index + 1,
                    fractionalPrizeId = prize.Id,
                    active = index == 0,
                    completed = false,
                    tasks = tasks.Select(
                        (name, number) =>
                            new
                            {
                                id = $"{prize.Id}-{index + 1}-{number + 1}",
                                questId = $"{prize.Id}-{index + 1}",
                                name,
                                description = name,
                                imageUrl = picture,
                                completed = false,
                            }
                    ),
                }
        );
        return new
        {
            id = prize.Id,
            userId = request.Player.Id,
            order = 1,
            product = new
            {
                id = prize.Id,
                name = prize.Name,
                imageUrl = picture,
                questImageUrl = picture,
            },
            quests,
            canClaim = false,
        };
    }
}
