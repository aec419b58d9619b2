namespace Norvella.Advertisements;

/// <summary>Controls the banner, which stays on the screen and rotates its ads until it is hidden.</summary>
public interface IBannerController : IAdUnitController<IBannerAdResult>
{
    void Hide();

    void Destroy();
}
