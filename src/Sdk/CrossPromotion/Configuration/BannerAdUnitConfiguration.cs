/*
 * Gives banners a settings type of their own with the inherited defaults.
 */
namespace Norvella.CrossPromo;

public sealed class BannerAdUnitConfiguration : AdUnitConfiguration;
