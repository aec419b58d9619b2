/*
 * Maps numeric platform ids to display names and finds the id of the current build in a text
 * resource. Current loads that resource on demand while the stored id is negative.
 * ReloadCurrentPlatformFile stores the number it reads, 0 when the text is not an integer, or
 * MissingPlatformFile when there is no text. Name lookups and AllPlatforms share one table.
 */
using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Resources;

namespace Norvella;

/// <summary>The platform that this build is for.</summary>
public static class Platform
{
    public const int iOS = 1;
    public const int tvOS = 2;
    public const int Android = 3;
    public const int Amazon = 4;
    public const int WSAPlayer = 5;
    public const int macOS = 7;
    public const int WindowsStandalone = 8;
    public const int Linux = 9;
    public const int WebGL = 10;
    public const int SamsungTV = 11;
    public const int Switch = 12;
    public const int DedicatedServer = 13;
    public const int PS4 = 14;
    public const int PS5 = 15;
    public const int XboxOne = 16;
    public const int XboxSeries = 17;

    /// <summary>The build has no platform info file.</summary>
    public const int MissingPlatformFile = -2;

    /// <summary>
    /// Starts negative so that the first read of Current loads the resource.
    /// </summary>
    private static readonly PerHost<int> id = new(() => -1);

    private static readonly Dictionary<int, string> names = new()
    {
        [iOS] = "iOS",
        [tvOS] = "tvOS",
        [Amazon] = "Amazon",
        [Android] = "Android",
        [WSAPlayer] = "WSAPlayer",
        [macOS] = "macOS",
        [WindowsStandalone] = "WindowsStandalone",
        [Linux] = "Linux",
        [WebGL] = "WebGL",
        [SamsungTV] = "SamsungTV",
        [Switch] = "Nintendo Switch",
        [DedicatedServer] = "Dedicated Server",
        [PS4] = "PS4",
        [PS5] = "PS5",
        [XboxOne] = "XboxOne",
        [XboxSeries] = "XboxSeries",
    };

    /// <summary>
    /// Has to stay below names, because static initializers run in textual order and this one
    /// copies its keys.
    /// </summary>
    public static IReadOnlyList<int> AllPlatforms { get; } = [.. names.Keys];

    public static int Current
    {
        get
        {
            // MissingPlatformFile is negative too, so without the resource each read looks for it
            // again, whereas 0 is kept.
            if (id.Value < 0)
                ReloadCurrentPlatformFile();
            return id.Value;
        }
    }

    public static string CurrentPlatformName => GetPlatformName(Current);

    /// <summary>
    /// Ids outside the table, such as 0 or -2, give "Unknown".
    /// </summary>
    public static string GetPlatformName(int id) => names.GetValueOrDefault(id, "Unknown");

    public static void ReloadCurrentPlatformFile() =>
        id.Value = ResourceStore.Text("Core/BuildDefines/platformInfo") switch
        {
            null => MissingPlatformFile,
            var text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : 0,
        };
}
