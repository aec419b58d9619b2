/*
 * Derives both codes from the installed system culture, not the current thread's.
 */
using System.Globalization;

namespace Driftrow.StandIns.Device;

/// <summary>Provides the system's language and country as ISO codes.</summary>
public sealed class DeviceLocale
{
    private readonly CultureInfo culture = CultureInfo.InstalledUICulture;

    public DeviceLocale GetDefault() => this;

    public string GetLanguage() => culture.Name.Length == 0 ? "en" : culture.TwoLetterISOLanguageName;

    /// <summary>
    /// A culture without a region gives an empty country: "de" gives "", "de-AT" gives "AT".
    /// </summary>
    public string GetCountry() =>
        culture.IsNeutralCulture || culture.Name.Length == 0 ? "" : new RegionInfo(culture.Name).TwoLetterISORegionName;
}
