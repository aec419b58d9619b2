using Driftrow.Engine;

namespace Driftrow.StandIns.Accounts;

/// <summary>The model of a dialog that asks the player to sign in to a service. It closes only once.</summary>
/// <param name="serviceName">The display name of the service.</param>
/// <param name="playerName">The account that would be used.</param>
/// <param name="purpose">A sentence that explains what the sign-in is used for.</param>
public sealed class SignInDialog(string serviceName, string playerName, string purpose)
{
    private bool isClosed;

    /// <summary>Raised with whether the player agreed.</summary>
    public event Action<bool>? Closed;

    public string ServiceName { get; } = serviceName;

    public string PlayerName { get; } = playerName;

    public string Purpose { get; } = purpose;

    public void Confirm() => Close(isConfirmed: true);

    public void Cancel() => Close(isConfirmed: false);

    /// <summary>
    /// Passes the dialog to a view on the main thread. If the view throws, the dialog is cancelled, so the caller gets a reply.
    /// </summary>
    internal void Show(Action<SignInDialog> view) =>
        MainThread.Post(() =>
        {
            if (!Guard.Run(() => view(this), "The sign-in dialog"))
                Cancel();
        });

    private void Close(bool isConfirmed)
    {
        if (isClosed)
            return;
        isClosed = true;
        Closed?.Invoke(isConfirmed);
    }
}
