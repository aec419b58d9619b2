namespace Norvella.Advertisements;

/// <summary>The state of an ad provider or controller. Logs and tester pages show the numeric values.</summary>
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

    /// <summary>The show has ended; the provider's CurrentResult holds the result.</summary>
    Finished = 9,

    /// <summary>No state is available, as for a controller without a current provider.</summary>
    Default = 10,
}
