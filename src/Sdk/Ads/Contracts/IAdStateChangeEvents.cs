/*
 * Lets listeners subscribe to single ad states instead of filtering StateChanged; only Finished
 * carries data, the result.
 */
namespace Norvella.Advertisements;

public interface IAdStateChangeEvents<out T>
    where T : class, IAdResult
{
    event Action? Ready;

    event Action? PrepareFailed;

    event Action? WillShow;

    event Action? Showing;

    event Action? ShowFailed;

    event Action? Clicked;

    event Action<T>? Finished;
}
