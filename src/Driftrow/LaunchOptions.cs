using System.Globalization;

namespace Driftrow;

/// <summary>The command-line options.</summary>
/// <param name="ScreenshotPath">--picture FILE: save a screenshot to this file and exit.</param>
/// <param name="ScreenshotDelaySeconds">--after SECONDS: how long to play before the screenshot.</param>
/// <param name="ReportsStartTime">--ready: print the start-up time and exit.</param>
/// <param name="LogsDetails">--details: also log frequent events.</param>
/// <param name="Link">--link ADDRESS: start as if the app was opened by this link.</param>
internal sealed record LaunchOptions(
    string? ScreenshotPath,
    double ScreenshotDelaySeconds,
    bool ReportsStartTime,
    bool LogsDetails,
    string? Link
)
{
    /// <summary>--report-state: print the visible game state, for end-to-end tests.</summary>
    public bool ReportsState { get; init; }

    /// <summary>Whether the run has no user to respond to dialogs.</summary>
    public bool IsUnattended => ScreenshotPath != null || ReportsStartTime;

    public static LaunchOptions Parse(string[] arguments)
    {
        string? Value(string name) => arguments.SkipWhile(a => a != name).Skip(1).FirstOrDefault();
        var after = double.TryParse(Value("--after"), CultureInfo.InvariantCulture, out var seconds) ? seconds : 5;
        return new LaunchOptions(Value("--picture"), after, arguments.Contains("--ready"), arguments.Contains("--details"), Value("--link"))
        {
            ReportsState = arguments.Contains("--report-state"),
        };
    }
}
