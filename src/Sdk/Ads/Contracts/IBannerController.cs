namespace Norvella.Advertisements;

/// <summary>A banner stays on the screen, with changing ads, until it is hidden.</summary>
public interface IBannerController : IAdUnitController<IBannerAdResult>
{
    void Hide();

    void Destroy();
}
