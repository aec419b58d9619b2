/*
 * Separates hiding an ad from IAdUnitProvider, which has no such method.
 */
namespace Norvella.Advertisements;

public interface IHideableAdProvider
{
    void Hide();
}
