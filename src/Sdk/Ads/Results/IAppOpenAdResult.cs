/*
 * Identifies app-open results; AdUnitNameAttribute.Of returns "AppOpen" for it.
 */
namespace Norvella.Advertisements;

[AdUnitName("AppOpen")]
public interface IAppOpenAdResult : IAdResult;
