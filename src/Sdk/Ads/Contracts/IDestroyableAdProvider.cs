/*
 * Separates destroying an ad from IAdUnitProvider, which has no such method.
 */
namespace Norvella.Advertisements;

public interface IDestroyableAdProvider
{
    void Destroy();
}
