/*
 * Asks Java's default Locale for the device's country and language codes and turns them into .NET
 * region and culture objects, held per host. Initialize writes both through the property setters.
 * Code that reads them earlier gets the invariant culture and the current region.
 */
using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Norvella.ApplicationMetadata;

/// <summary>The language and the country that the player set on the device. The app itself runs in the invariant culture.</summary>
public static class SystemLocaleProvider
{
    private static readonly PerHost<CultureInfo> culture = new(() => CultureInfo.InvariantCulture);
    private static readonly PerHost<RegionInfo> region = new(() => RegionInfo.CurrentRegion);

    public static CultureInfo CultureInfo
    {
        get => culture.Value;
        set => culture.Value = value;
    }

    public static RegionInfo RegionInfo
    {
        get => region.Value;
        set => region.Value = value;
    }

    /// <summary>Reads the device's settings; called before the first scene.</summary>
    public static void Initialize()
    {
        using var locales = NativeBridge.Open("java.util.Locale");
        using var locale = locales.Call<NativeObject>("getDefault");
        if (locale == null)
        {
            CultureInfo = CultureInfo.CurrentCulture;
            RegionInfo = RegionInfo.CurrentRegion;
            return;
        }

        var country = locale.Call<string>("getCountry") ?? "";
        var language = locale.Call<string>("getLanguage") ?? "";
        // An empty or unknown country code makes the constructor throw an ArgumentException, which
        // Try turns into null, so the current region is used.
        RegionInfo = Try(() => new RegionInfo(country)) ?? RegionInfo.CurrentRegion;
        // For "de" and "AT" this tries "de-AT" first and then "de". With predefinedOnly, an
        // unknown name throws instead of yielding a made-up culture.
        var culture =
            Try(() => CultureInfo.GetCultureInfo($"{language}-{country}", predefinedOnly: true))
            ?? Try(() => CultureInfo.GetCultureInfo(language, predefinedOnly: true));
        if (culture == null)
            EngineLog.Warning($"There is no culture for the language \"{language}\".");
        else
            CultureInfo = culture;
    }

    /// <summary>
    /// CultureNotFoundException derives from ArgumentException, so one catch serves both the
    /// culture and the region lookups.
    /// </summary>
    private static T? Try<T>(Func<T> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (ArgumentException)
        {
            return null;
        }
    }
}
