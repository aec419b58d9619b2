namespace Norvella.Advertisements.Events;

/// <summary>Marks events that the ad service broadcasts to its controllers.</summary>
public interface IAdEvent;
