namespace Norvella.Advertisements;

/// <summary>Where a provider or a controller stands. Logs and tester pages show the numbers.</summary>
public enum AdState
{
    PreInitialization = 0,
    Preparing = 1,
    PrepareFailed = 2,
    Ready = 3,

    /// <summary>A show has begun, and its ad is about to appear.</summary>
    WillShow = 4,
    Showing = 5,
    ShowFailed = 6,
    Clicked = 7,

    /// <summary>A banner was taken off the screen.</summary>
    Hidden = 8,

    /// <summary>The show is over; the provider holds its result.</summary>
    Finished = 9,

    /// <summary>Nothing is known yet.</summary>
    Default = 10,
}
