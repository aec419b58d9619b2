/*
 * Sets up the rewards host: the constructor creates the database and the catalog's data file, and
 * MapRoutes registers the static files and the handlers. The route groups share one RewardsRouter,
 * and through it one database, mailbox and passcode store. The router reads the catalog's Value on
 * each request, not when the routes are mapped.
 */
using System.IO;
using Driftrow.Backend.Data;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Routing;

namespace Driftrow.Backend.Rewards;

/// <summary>The rewards platform: its API, the pages that the client opens in the browser, and its pictures.</summary>
public sealed class RewardsService : BackendService
{
    private readonly Database database;

    public RewardsService(BackendOptions options)
        : base(options, "Rewards", RewardsAddresses.Host)
    {
        database = CreateDatabase(RewardsDatabase.Schema);
        Catalog = DataFile<RewardsCatalog>("rewards.json", (catalog, check) => catalog.Check(check, PicturesFolder));
    }

    public DataFile<RewardsCatalog> Catalog { get; }

    private string PicturesFolder => Path.Combine(AssetsFolder, "pictures");

    protected internal override void MapRoutes(IEndpointRouteBuilder routes)
    {
        routes.MapFiles(RewardsAddresses.PagesPath + "pictures", PicturesFolder);
        // The style sheet lies directly in the assets folder, of which only the pictures subfolder
        // is mapped as a whole, so it needs a route of its own.
        routes.MapGet(
            RewardsAddresses.PagesPath + "style.css",
            context => StaticFiles.Find(AssetsFolder, "style.css").ExecuteAsync(context)
        );
        var router = new RewardsRouter(routes, this, database);
        SessionRoutes.Map(router);
        AccountRoutes.Map(router);
        ProviderRoutes.Map(router);
        PlayRoutes.Map(router);
        StreakRoutes.Map(router);
        PiggyBankRoutes.Map(router);
        TreasureRoutes.Map(router);
        OfferRoutes.Map(router);
        ShopRoutes.Map(router);
        RaffleRoutes.Map(router);
        AvatarRoutes.Map(router);
        PromotionRoutes.Map(router);
        LeaderboardRoutes.Map(router);
        MissionRoutes.Map(router);
        InfoPages.Map(router);
    }
}
