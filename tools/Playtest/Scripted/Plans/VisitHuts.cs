using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Reads the menus of new huts, and returns to buy helpers, recipes and upgrades that are worth their price.</summary>
internal sealed class VisitHuts(Newcomer player) : Plan(player)
{
    private const int Patience = 12;

    private readonly RetryBackoff grudges = new();

    private UIHutScreen? Menu => Perception.OpenScreen as UIHutScreen;

    public override bool Try()
    {
        var ways = Perception.Routes;
        var calling = Perception
            .Stands.Select(hut => (Hut: hut, Way: ways.Shortest(hut.Door, 0.5f)))
            .Where(one =>
                !float.IsInfinity(one.Way.Length) && !grudges.Has(one.Hut.Door) && Catalogue.IsCalling(one.Hut.Door, one.Way.Length)
            )
            .ToList();
        if (calling.Count == 0)
            return false;
        var hut = calling.MinBy(static one => one.Way.Length).Hut;
        if (!Open(hut))
        {
            // The player may already be inside the trigger and must enter it again.
            StepBack(hut.Door);
            if (!Open(hut))
            {
                // Menus stay closed in the first tutorial steps.
                grudges.Add(hut.Door);
                return true;
            }
        }

        Controls.Wait(0.5);
        var bought = 0;
        for (; bought < Patience && Buy(hut); bought++)
            Controls.Wait(0.4);
        // Labels show rounded amounts, so the player may be slightly short of money.
        if (bought == 0)
            grudges.Add(hut.Door);
        return true;
    }

    private bool Open(HutInfo hut)
    {
        var ways = Perception.Routes;
        return Controls.Walk(ways.To(ways.Shortest(hut.Door, 0.5f).Spot)) && Controls.WaitUntil(() => Menu is { isVisible: true }, 2);
    }

    /// <summary>Reads the menu and buys the cheapest wanted row. Returns whether anything was bought.</summary>
    private bool Buy(HutInfo hut)
    {
        // A new helper's welcome screen may cover the menu.
        if (Menu is not { } menu)
            return false;
        var rows = menu.GetAllInChildren<UIUpgrade>().ToDictionary(Read);
        foreach (var ware in rows.Keys.Where(static ware => ware.Kind == MenuRowKind.Price))
            Prices.Learn(ware.Resource, ware.Worth);
        Catalogue.Learn(hut.Door, rows.Keys);
        Diary.Remember($"{hut.Kind} with {Currency.Format(Perception.Money)}: {string.Join(", ", rows.Keys)}");
        return rows.Keys.Where(Catalogue.CanHave).OrderBy(static ware => ware.Price).Any(ware => Take(ware, rows[ware]))
            || (Mood.IsDue(OptionalActivity.Film) && rows.Values.Any(Watch));
    }

    private bool Take(MenuRow ware, UIUpgrade row)
    {
        var button = ware.Kind is MenuRowKind.Helper or MenuRowKind.Recipe
            ? ((UILockableUpgrade)row).unlockButton
            : row.nonRvSetup.Get<Button>();
        if (button is not { IsUsable: true } || !Controls.Click(button))
            return false;
        Catalogue.Buy(ware);
        Diary.NotePurchase($"{ware}");
        Diary.Note($"{ware.Kind} {ware.Resource}");
        return true;
    }

    /// <summary>Takes a free upgrade level for a rewarded video, if the row offers one.</summary>
    private bool Watch(UIUpgrade row)
    {
        if (!row.isRVOffered || !Controls.Click(row.buyButton))
            return false;
        Mood.MarkDone(OptionalActivity.Film);
        return true;
    }

    private static MenuRow Read(UIUpgrade row) =>
        row switch
        {
            UISaleShopUpgrade sale => new MenuRow(MenuRowKind.Price, IconOf(row), PriceOf(row))
            {
                Worth = Perception.Read(sale.titleUpgrade.PlainText),
                Gain = Perception.Read(sale.titleUpgradeEx.PlainText.Trim('(', ')', '+')),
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
                    Perception.Read(craft.inputResourceAmount.PlainText),
                    IconOf(row)
                ),
            },
            _ => throw new InvalidOperationException($"Unknown kind of menu row: {row}."),
        };

    private static bool IsLocked(UILockableUpgrade row) => row.unlockSetup.IsActive;

    private static string IconOf(UIUpgrade row) => row.icon.Sprite!.Name;

    /// <summary>Reads a row's price; infinity at the maximum level.</summary>
    private static double PriceOf(UIUpgrade row) =>
        row is UILockableUpgrade locked && IsLocked(locked) ? Perception.Read(locked.unlockPrice.PlainText)
        : row.isRVOffered ? Perception.Read(row.rvPrice.PlainText.Trim(')'))
        : row.price.PlainText == "MAX" ? double.PositiveInfinity
        : Perception.Read(row.price.PlainText);
}
