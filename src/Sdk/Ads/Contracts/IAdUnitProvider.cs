namespace Norvella.Advertisements;

/// <summary>
/// One source of ads for one ad unit. Calls return at once; how they go is told through <see cref="IAdState.StateChanged"/>.
/// </summary>
public interface IAdUnitProvider<out T> : IAdState
    where T : class, IAdResult
{
    /// <summary>The result of the show that runs or ran last.</summary>
    T? CurrentResult { get; }

    /// <summary>Whether an ad is loaded that can be shown now.</summary>
    bool IsReady { get; }

    double ExpectedRevenue { get; }

    void Initialize();

    void Deinitialize();

    void Prepare(string? placement);

    void Show(string? placement);
}
