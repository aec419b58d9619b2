/*
 * Tells whether a fullscreen ad is on display at the moment.
 */
namespace Norvella.CrossPromo;

public interface IFullscreenAdController
{
    bool IsCurrentlyDisplayingFullscreenAd { get; }
}
