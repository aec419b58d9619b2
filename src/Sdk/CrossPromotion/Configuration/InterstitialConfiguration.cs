/*
 * Gives interstitials a settings type of their own with the inherited defaults.
 */
namespace Norvella.CrossPromo;

public sealed class InterstitialConfiguration : AdUnitConfiguration;
