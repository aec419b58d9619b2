/*
 * Turns the words of the current Script into provider states, so that a test decides how loading
 * and showing go. Prepare and Show each play one text without waiting for its end; subclasses only
 * supply the kind of result.
 */
using Driftrow.Engine;
using Norvella.Advertisements;

namespace Driftrow.Tests.Sdk;

internal abstract class ScriptedProvider<T> : StateEventBase, IAdUnitProvider<T>
    where T : class, IAdResult
{
    public T? CurrentResult { get; private set; }

    public bool IsReady { get; private set; }

    public double ExpectedRevenue => 0;

    public void Initialize() { }

    public void Deinitialize() { }

    public void Prepare(string? placement)
    {
        Script.Current.Loads.Add(Clock.Realtime);
        // Checked before Play, so that the exception reaches the caller directly and not through
        // the dropped task.
        if (Script.Current.Load == "throw")
            throw new InvalidOperationException("broken");
        _ = Play(Script.Current.Load);
    }

    public void Show(string? placement)
    {
        CurrentResult = CreateResult(placement);
        Script.Current.Happened.Add($"show {placement}");
        if (Script.Current.Show == "throw")
            throw new InvalidOperationException("broken");
        _ = Play(Script.Current.Show);
    }

    protected abstract T CreateResult(string? placement);

    /// <summary>
    /// Updates readiness and result before SetState, so listeners see them. Other states leave
    /// IsReady alone, and Showing needs the result that Show creates.
    /// </summary>
    protected void Tell(AdState state)
    {
        if (state is AdState.Ready or AdState.WillShow)
            IsReady = state == AdState.Ready;
        if (state == AdState.Showing)
            CurrentResult!.WasSuccess = true;
        SetState(state);
    }

    private async System.Threading.Tasks.Task Play(string script)
    {
        foreach (var word in script.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Numbers are tried first, because Enum.Parse would accept them as states too.
            if (double.TryParse(word, System.Globalization.CultureInfo.InvariantCulture, out var seconds))
                await Clock.Delay(TimeSpan.FromSeconds(seconds));
            else if (word == "rewarded")
                ((IRewardedAdResult)CurrentResult!).WasRewarded = true;
            else
                Tell(Enum.Parse<AdState>(word));
        }
    }
}
