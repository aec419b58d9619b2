using System.Globalization;
using Driftrow.Engine.Storage;

namespace Norvella.BusinessLogic;

/// <summary>A sum of US dollars that is kept in the preferences.</summary>
public sealed class LifetimeRevenue(string prefsKey)
{
    private double lifetimeRevenue = ParseAmount(Preferences.GetText(prefsKey)) ?? 0;

    public double Value => lifetimeRevenue;

    /// <returns>Null unless the text is a finite number.</returns>
    public static double? ParseAmount(string? text) =>
        double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var amount) && double.IsFinite(amount) ? amount : null;

    /// <summary>Adds and saves. An amount that is not finite would spoil the sum for good, and adds nothing.</summary>
    public void Increase(double revenue)
    {
        if (!double.IsFinite(lifetimeRevenue + revenue))
            return;
        lifetimeRevenue += revenue;
        Preferences.SetText(prefsKey, lifetimeRevenue.ToString(CultureInfo.InvariantCulture));
    }
}
