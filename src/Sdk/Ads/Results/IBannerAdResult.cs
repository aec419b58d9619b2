/*
 * Identifies banner results; AdUnitNameAttribute.Of returns "Banner" for it.
 */
namespace Norvella.Advertisements;

[AdUnitName("Banner")]
public interface IBannerAdResult : IAdResult;
