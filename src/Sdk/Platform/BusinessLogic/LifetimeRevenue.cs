using System.Globalization;
using Driftrow.Engine.Storage;

namespace Norvella.BusinessLogic;

/// <summary>A revenue total in US dollars, saved in the preferences.</summary>
public sealed class LifetimeRevenue(string prefsKey)
{
    private double lifetimeRevenue = ParseAmount(Preferences.GetText(prefsKey)) ?? 0;

    public double Value => lifetimeRevenue;

    /// <returns>Null unless the text is a finite number.</returns>
    public static double? ParseAmount(string? text) =>
        double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var amount) && double.IsFinite(amount) ? amount : null;

    /// <summary>Adds to the total and saves it. A non-finite amount is ignored, because it would corrupt the total permanently.</summary>
    public void Increase(double revenue)
    {
        if (!double.IsFinite(lifetimeRevenue + revenue))
            return;
        lifetimeRevenue += revenue;
        Preferences.SetText(prefsKey, lifetimeRevenue.ToString(CultureInfo.InvariantCulture));
    }
}
