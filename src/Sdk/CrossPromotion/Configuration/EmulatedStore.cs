/*
 * Lists the stores that a development build can report as its own.
 */
namespace Norvella.CrossPromo.WaterfallSource;

public enum EmulatedStore
{
    GooglePlay = 0,
    AmazonApps = 1,
    SamsungGalaxy = 2,
}
