using System.Globalization;
using System.Runtime.InteropServices;

namespace Driftrow.Engine;

/// <summary>Information about the app and the machine it runs on.</summary>
public sealed record AppDetails
{
    public string Version { get; init; } = typeof(AppDetails).Assembly.GetName().Version?.ToString(3) ?? "0.0.0";

    public string Identifier { get; init; } = "driftrow";

    public string ProductName { get; init; } = "Driftrow";

    public string CompanyName { get; init; } = "Vexmoor";

    /// <summary>The store that installed the app; empty when it was installed without one.</summary>
    public string Installer { get; init; } = "";

    public string DeviceModel { get; init; } = $"{RuntimeInformation.OSArchitecture} desktop";

    public string OperatingSystem { get; init; } = RuntimeInformation.OSDescription;

    public string Platform { get; init; } =
        System.OperatingSystem.IsWindows() ? "Windows"
        : System.OperatingSystem.IsMacOS() ? "macOS"
        : "Linux";

    /// <summary>The player's language by its English name.</summary>
    public string Language { get; init; } = PlayerCulture.Name.Length == 0 ? "English" : PlayerCulture.Parent.EnglishName;

    /// <summary>The two-letter ISO 3166 region code; empty when unknown.</summary>
    public string Region { get; init; } =
        PlayerCulture.IsNeutralCulture || PlayerCulture.Name.Length == 0 ? "" : new RegionInfo(PlayerCulture.Name).TwoLetterISORegionName;

    // The app itself runs in the invariant culture; the installed one is still the player's.
    private static CultureInfo PlayerCulture => CultureInfo.InstalledUICulture;
}
