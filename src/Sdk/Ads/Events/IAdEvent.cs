namespace Norvella.Advertisements.Events;

/// <summary>Marks what the ad service tells all its controllers.</summary>
public interface IAdEvent;
