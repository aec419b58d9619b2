using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Scripted.Plans;

/// <summary>Looks into new huts, and comes back for whatever is worth its price: helpers, recipes, better prices.</summary>
internal sealed class VisitHuts(Newcomer player) : Plan(player)
{
    /// <summary>Purchases in one visit, at the most.</summary>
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
            // Who has been standing there must come anew.
            StepBack(hut.Door);
            if (!Open(hut))
            {
                // While the tutorial begins, menus stay closed.
                grudges.Add(hut.Door);
                return true;
            }
        }

        Controls.Wait(0.5);
        var bought = 0;
        for (; bought < Patience && Buy(hut); bought++)
            Controls.Wait(0.4);
        // The last coin may be missing: prices and money are written in round numbers.
        if (bought == 0)
            grudges.Add(hut.Door);
        return true;
    }

    private bool Open(HutInfo hut)
    {
        var ways = Perception.Routes;
        return Controls.Walk(ways.To(ways.Shortest(hut.Door, 0.5f).Spot)) && Controls.WaitUntil(() => Menu is { isVisible: true }, 2);
    }

    /// <summary>Reads the menu, and takes the cheapest of what the player wants.</summary>
    private bool Buy(HutInfo hut)
    {
        // A new helper is greeted before anything else is bought.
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

    /// <summary>The next level is free for a film, now and then.</summary>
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
            // "Big Fish Collection" tells what the helper brings.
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
            _ => throw new InvalidOperationException($"Nobody knows how to read {row}."),
        };

    private static bool IsLocked(UILockableUpgrade row) => row.unlockSetup.IsActive;

    private static string IconOf(UIUpgrade row) => row.icon.Sprite!.Name;

    /// <summary>The end of the line is written "MAX".</summary>
    private static double PriceOf(UIUpgrade row) =>
        row is UILockableUpgrade locked && IsLocked(locked) ? Perception.Read(locked.unlockPrice.PlainText)
        : row.isRVOffered ? Perception.Read(row.rvPrice.PlainText.Trim(')'))
        : row.price.PlainText == "MAX" ? double.PositiveInfinity
        : Perception.Read(row.price.PlainText);
}
