using System.Threading.Tasks;

namespace Norvella.CrossPromo;

public sealed partial class EmbeddedSquare
{
    /// <summary>The click in progress on the current creative.</summary>
    private Task<bool>? currentClickTask;

    /// <summary>Opens the promoted game, then applies the configured click behaviour. Ignored while a click on it is in progress.</summary>
    public void Click()
    {
        try
        {
            if (!AdUsage.CheckNotDestroyed(isDestroyed) || currentClickTask != null)
                return;
            currentClickTask = Service?.ExecuteClickAsync(AdUnit.EmbeddedSquare, currentlyDisplayedAdInfo);
            _ = WaitForClick(currentClickTask, currentlyDisplayedAdInfo);
            Clicked?.Invoke();
            if (!isDestroyed)
                ActOnClick(CrossPromoConfigNode.Current.embeddedSquareConfiguration);
        }
        catch (Exception error)
        {
            Log.Error($"[CP] Exception during click.\n{error}");
        }
    }

    private void ActOnClick(EmbeddedSquareAdUnitConfiguration? configuration)
    {
        switch (configuration?.behaviourOnClick)
        {
            case EmbeddedSquareBehaviourOnClick.DoNothing:
                break;
            case EmbeddedSquareBehaviourOnClick.Hide:
                Hide();
                break;
            case EmbeddedSquareBehaviourOnClick.ShowNextVideo or null:
                DelayedNext(configuration?.nextVideoDelay ?? 0);
                break;
            default:
                Exceptions.Throw(new ArgumentOutOfRangeException(nameof(configuration.behaviourOnClick)));
                break;
        }
    }

    /// <param name="click">The click in progress.</param>
    /// <param name="clicked">The info of the clicked creative; the next one may be playing when the click ends.</param>
    private async Task WaitForClick(Task<bool>? click, IAdInfo clicked)
    {
        try
        {
            clicked.AlreadyClicked = await (click ?? throw new InvalidOperationException("There is no cross-promotion service"));
        }
        catch (Exception error)
        {
            Log.Warning($"[CP] Waiting for click task failed: {error}.");
        }

        if (currentClickTask == click)
            currentClickTask = null;
    }
}
