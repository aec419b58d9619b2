using System.Globalization;

namespace Driftrow;

/// <summary>What may stand behind the program's name.</summary>
/// <param name="PicturePath">--picture FILE: write a picture of the window there, and end.</param>
/// <param name="PictureAfter">--after SECONDS: how long to play before it.</param>
/// <param name="TellsStart">--ready: write how long the start took, and end.</param>
/// <param name="LogsDetails">--details: log what happens many times a minute too.</param>
/// <param name="Link">--link ADDRESS: start as if the app was opened by this link.</param>
internal sealed record LaunchOptions(string? PicturePath, double PictureAfter, bool TellsStart, bool LogsDetails, string? Link)
{
    /// <summary>--report-state: write what the player sees, for tests that play from outside.</summary>
    public bool ReportsState { get; init; }

    /// <summary>Whether nobody is there to answer questions.</summary>
    public bool IsUnattended => PicturePath != null || TellsStart;

    public static LaunchOptions Read(string[] arguments)
    {
        string? Value(string name) => arguments.SkipWhile(a => a != name).Skip(1).FirstOrDefault();
        var after = double.TryParse(Value("--after"), CultureInfo.InvariantCulture, out var seconds) ? seconds : 5;
        return new LaunchOptions(Value("--picture"), after, arguments.Contains("--ready"), arguments.Contains("--details"), Value("--link"))
        {
            ReportsState = arguments.Contains("--report-state"),
        };
    }
}
