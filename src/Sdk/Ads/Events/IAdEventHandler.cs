namespace Norvella.Advertisements.Events;

/// <summary>Implemented by controllers that handle the given ad event.</summary>
public interface IAdEventHandler<in TEvent>
    where TEvent : IAdEvent
{
    void OnAdEvent(TEvent adEvent);
}
