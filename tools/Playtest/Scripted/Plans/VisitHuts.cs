using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Reads the menus of new huts, and returns to buy helpers, recipes and upgrades that are worth their price.</summary>
internal sealed class VisitHuts(ScriptedPlayer player) : Plan(player)
{
    private const int MaxPurchasesPerVisit = 12;

    private readonly RetryBackoff backoff = new();

    private UIHutScreen? Menu => Perception.OpenScreen as UIHutScreen;

    public override bool TryRun()
    {
        var routes = Perception.Routes;
        var candidates = Perception
            .Huts.Select(hut => (Hut: hut, Route: routes.FindShortest(hut.Door, 0.5f)))
            .Where(candidate =>
                !float.IsInfinity(candidate.Route.Length)
                && !backoff.IsBlocked(candidate.Hut.Door)
                && Shops.IsWorthVisiting(candidate.Hut.Door, candidate.Route.Length)
            )
            .ToList();
        if (candidates.Count == 0)
            return false;
        var hut = candidates.MinBy(static candidate => candidate.Route.Length).Hut;
        if (!OpenMenu(hut))
        {
            // The player may already be inside the trigger and must enter it again.
            StepAwayFrom(hut.Door);
            if (!OpenMenu(hut))
            {
                // Menus stay closed in the first tutorial steps.
                backoff.Add(hut.Door);
                return true;
            }
        }

        Controls.Wait(0.5);
        var bought = 0;
        for (; bought < MaxPurchasesPerVisit && BuyCheapest(hut); bought++)
            Controls.Wait(0.4);
        // Labels show rounded amounts, so the player may be slightly short of money.
        if (bought == 0)
            backoff.Add(hut.Door);
        return true;
    }

    private bool OpenMenu(HutInfo hut)
    {
        var routes = Perception.Routes;
        return Controls.Walk(routes.PathTo(routes.FindShortest(hut.Door, 0.5f).Cell))
            && Controls.WaitUntil(() => Menu is { isVisible: true }, 2);
    }

    /// <summary>Reads the menu and buys the cheapest wanted row. Returns whether anything was bought.</summary>
    private bool BuyCheapest(HutInfo hut)
    {
        // A new helper's welcome screen may cover the menu.
        if (Menu is not { } menu)
            return false;
        var rows = menu.GetAllInChildren<UIUpgrade>().ToDictionary(ReadRow);
        foreach (var item in rows.Keys.Where(static item => item.Kind == MenuRowKind.Price))
            Prices.Set(item.Resource, item.SalePrice);
        Shops.SetMenu(hut.Door, rows.Keys);
        Log.AddAction($"{hut.Kind} with {Currency.Format(Perception.Money)}: {string.Join(", ", rows.Keys)}");
        return rows.Keys.Where(Shops.ShouldBuy).OrderBy(static item => item.Price).Any(item => TryBuyRow(item, rows[item]))
            || (Cooldowns.IsReady(OptionalActivity.RewardedVideo) && rows.Values.Any(TryUpgradeForVideo));
    }

    private bool TryBuyRow(MenuRow item, UIUpgrade row)
    {
        var button = item.Kind is MenuRowKind.Helper or MenuRowKind.Recipe
            ? ((UILockableUpgrade)row).unlockButton
            : row.nonRvSetup.Get<Button>();
        if (button is not { IsUsable: true } || !Controls.Click(button))
            return false;
        Shops.RecordPurchase(item);
        Log.AddPurchase($"{item}");
        Log.AddMilestone($"{item.Kind} {item.Resource}");
        return true;
    }

    /// <summary>Takes a free upgrade level for a rewarded video, if the row offers one.</summary>
    private bool TryUpgradeForVideo(UIUpgrade row)
    {
        if (!row.isRVOffered || !Controls.Click(row.buyButton))
            return false;
        Cooldowns.MarkDone(OptionalActivity.RewardedVideo);
        return true;
    }

    private static MenuRow ReadRow(UIUpgrade row) =>
        row switch
        {
            UISaleShopUpgrade sale => new MenuRow(MenuRowKind.Price, IconOf(row), PriceOf(row))
            {
                SalePrice = Perception.ParseNumber(sale.titleUpgrade.PlainText),
                SalePriceIncrease = Perception.ParseNumber(sale.titleUpgradeEx.PlainText.Trim('(', ')', '+')),
            },
            // The title names the resource, as in "Big Fish Collection".
            UIWarehouseUpgrade barn => new MenuRow(
                IsLocked(barn) ? MenuRowKind.Helper : MenuRowKind.Improvement,
                barn.upgradeName!.PlainText.Replace("Collection", "").Replace(" ", "").ToLowerInvariant(),
                PriceOf(row)
            ),
            UICraftUpgrade craft => new MenuRow(IsLocked(craft) ? MenuRowKind.Recipe : MenuRowKind.Improvement, IconOf(row), PriceOf(row))
            {
                Recipe = new Recipe(
                    craft.inputResourceIcon.Sprite!.Name,
                    Perception.ParseNumber(craft.inputResourceAmount.PlainText),
                    IconOf(row)
                ),
            },
            _ => throw new InvalidOperationException($"Unknown kind of menu row: {row}."),
        };

    private static bool IsLocked(UILockableUpgrade row) => row.unlockSetup.IsActive;

    private static string IconOf(UIUpgrade row) => row.icon.Sprite!.Name;

    /// <summary>Reads a row's price; infinity at the maximum level.</summary>
    private static double PriceOf(UIUpgrade row) =>
        row is UILockableUpgrade locked && IsLocked(locked) ? Perception.ParseNumber(locked.unlockPrice.PlainText)
        : row.isRVOffered ? Perception.ParseNumber(row.rvPrice.PlainText.Trim(')'))
        : row.price.PlainText == "MAX" ? double.PositiveInfinity
        : Perception.ParseNumber(row.price.PlainText);
}
