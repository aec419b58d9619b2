using Driftrow.Engine;

namespace Driftrow.StandIns.Accounts;

/// <summary>The question whether the player wants to sign in to a service. It ends once.</summary>
/// <param name="serviceName">The service as the player knows it.</param>
/// <param name="playerName">The account that would be used.</param>
/// <param name="purpose">What the game gets from the sign-in.</param>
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

    /// <summary>Hands the dialog to a view on the main thread. A view that fails cancels, so that the caller is always answered.</summary>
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
