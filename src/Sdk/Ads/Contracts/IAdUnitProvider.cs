namespace Norvella.Advertisements;

/// <summary>
/// One source of ads for one ad unit. Calls return at once; outcomes are reported through <see cref="IAdState.StateChanged"/>.
/// </summary>
public interface IAdUnitProvider<out T> : IAdState
    where T : class, IAdResult
{
    /// <summary>The result of the current or most recent show.</summary>
    T? CurrentResult { get; }

    /// <summary>Whether an ad is loaded that can be shown now.</summary>
    bool IsReady { get; }

    double ExpectedRevenue { get; }

    void Initialize();

    void Deinitialize();

    void Prepare(string? placement);

    void Show(string? placement);
}
