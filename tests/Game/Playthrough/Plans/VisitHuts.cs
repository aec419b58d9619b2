using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Playthrough.Plans;

/// <summary>Hires and improves wherever a hammer above a hut says that one can.</summary>
internal sealed class VisitHuts(Newcomer player) : Plan(player)
{
    /// <summary>Of the price of the next tile.</summary>
    private const double UnlockShare = 0.3;
    private const double TrifleShare = 0.02;
    private const double HireShare = 1.5;

    /// <summary>Seconds in which a better price must have paid for itself.</summary>
    private const double Patience = 300;
    private const double Greed = 120;

    /// <summary>Seconds from one video to the next.</summary>
    private const double Boredom = 400;

    /// <summary>A hut that had nothing of interest is left alone until the player has so much more.</summary>
    private const double Richer = 1.5;

    private readonly Dictionary<Vector3, double> seenWith = [];
    private double lastVideo;

    public override bool Try()
    {
        var calling = Eyes.Stands.Where(IsInteresting).ToList();
        if (calling.Count == 0) return false;
        var ways = Eyes.Ways;
        var (hut, way) = calling.Select(hut => (hut, Way: ways.Shortest(hut.Door, 0.5f))).MinBy(static one => one.Way.Length);
        seenWith[hut.Door] = Eyes.Money;
        if (float.IsInfinity(way.Length)) return false;
        if (!Hands.Walk(ways.To(way.Spot)) || !Hands.WaitUntil(() => Eyes.OpenScreen is UIHutScreen { isVisible: true }, 3)) return true;
        Hands.Wait(0.5);
        if (Wish?.Door == hut.Door) Wish = null;
        while (Buy(hut)) Hands.Wait(0.4);
        // A new helper is greeted before the next one is hired.
        if (Eyes.OpenScreen is not UIHutScreen) seenWith.Remove(hut.Door);
        return true;
    }

    /// <summary>Prices that the player doesn't know yet are interesting too.</summary>
    private bool IsInteresting(Stand hut) =>
        Wish is { } wish ? wish.Door == hut.Door && wish.Price <= Eyes.Money
        : (hut.HasOffer && Eyes.Money > seenWith.GetValueOrDefault(hut.Door) * Richer) || (hut.Kind == StandKind.Market && !hut.Buys.All(Prices.Knows));

    private bool Buy(Stand hut)
    {
        if (Eyes.OpenScreen is not UIHutScreen menu) return false;
        var rows = menu.GetAllInChildren<UIUpgrade>();
        foreach (var row in rows.OfType<UISaleShopUpgrade>()) Prices.Learn(row.icon.Sprite!.Name, Eyes.Read(row.titleUpgrade.PlainText));
        var deals = rows.SelectMany(Deals).Where(static deal => deal.Verdict != Verdict.Dear).ToList();
        Diary.Remember($"{hut.Kind} with {Eyes.Money}: {string.Join(", ", deals.Select(static d => $"{d.Button.Object.Name} {d.Price} {d.Verdict} {d.CanBeHad}"))}");
        if (deals.Find(static deal => deal.CanBeHad) is { } best) return Take(best);
        if (deals.Where(static deal => deal.Verdict == Verdict.Bargain).MinBy(static deal => deal.Price) is { } dream) Wish = (hut.Door, dream.Price);
        return false;
    }

    private bool Take(Deal deal)
    {
        var (name, what) = (deal.Button.Object.Name, deal.Button.GetInParents<UIUpgrade>()!.icon.Sprite?.Name);
        if (!Hands.Click(deal.Button)) return false;
        if (name == "Watch") lastVideo = Clock.Time;
        if (name == "Upgrade") Diary.Note($"{name} {what}");
        else Diary.Write($"{name} {what}");
        return true;
    }

    private IEnumerable<Deal> Deals(UIUpgrade row)
    {
        foreach (var button in row.GetAllInChildren<Button>().Where(static button => button.IsActiveAndEnabled))
        {
            var price = Eyes.Read(ScreenText.TextOf(button).Trim(')'));
            yield return new Deal(button, price, button.Object.Name switch
            {
                "Watch" => Clock.Time > lastVideo + Boredom ? Verdict.Fair : Verdict.Dear,
                "Hire" => price <= NextGoal * HireShare ? Verdict.Fair : Verdict.Dear,
                "Unlock" => price <= NextGoal * UnlockShare ? Verdict.Fair : Verdict.Dear,
                "Upgrade" when row is UISaleShopUpgrade sale => Judge(price, Eyes.Read(sale.titleUpgradeEx.PlainText.Trim('(', ')', '+')) * Prices.Pace(row.icon.Sprite!.Name)),
                "Upgrade" => price <= NextGoal * TrifleShare ? Verdict.Fair : Verdict.Dear,
                _ => Verdict.Dear,
            });
        }
    }

    /// <param name="price">Of a higher sale price.</param>
    /// <param name="gain">Coins that it would bring in a second.</param>
    private static Verdict Judge(double price, double gain) => price < gain * Greed ? Verdict.Bargain : price < gain * Patience ? Verdict.Fair : Verdict.Dear;
}
