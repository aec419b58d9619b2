namespace Norvella.Advertisements.Events;

/// <summary>A controller hears of an event by implementing this for it.</summary>
public interface IAdEventHandler<in TEvent>
    where TEvent : IAdEvent
{
    void OnAdEvent(TEvent adEvent);
}
