/*
 * Passes ad events to the controllers first and then, for full-screen ads, to outside listeners as
 * true or false.
 */
using Driftrow.Engine;
using Norvella.Advertisements.Events;

namespace Norvella.Advertisements;

public sealed partial class AdvertisementsService
{
    /// <summary>Sends an event to every controller that handles it, then notifies the <see cref="FullscreenAdShown"/> listeners.</summary>
    public void RaiseEvent<TEvent>()
        where TEvent : IAdEvent, new()
    {
        var adEvent = new TEvent();
        // Before Initialize there are no handlers, but the listeners below are still notified.
        // ToList makes a copy, so the loop survives a handler that changes the dictionary.
        foreach (var handler in controllerDict?.Values.OfType<IAdEventHandler<TEvent>>().ToList() ?? [])
        {
            Guard.Run(() => handler.OnAdEvent(adEvent), handler);
        }

        if (adEvent is FullscreenAdShownEvent)
            NotifyFullscreenListeners(true);
        if (adEvent is FullscreenAdHiddenEvent)
            NotifyFullscreenListeners(false);
    }

    /// <summary>
    /// The callback logs a listener's exception, so it is reported with the event's name.
    /// </summary>
    private void NotifyFullscreenListeners(bool isShown) =>
        FullscreenAdShown.CallEach(
            isShown,
            error =>
                Log.ErrorFormat(
                    "[{0}:{1}] Exception while invoking event {2}.",
                    nameof(AdvertisementsService),
                    nameof(FullscreenAdShown),
                    error.Message
                )
        );
}
