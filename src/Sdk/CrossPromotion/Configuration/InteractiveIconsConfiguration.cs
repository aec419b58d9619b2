/*
 * Gives interactive icons a settings type of their own with the inherited defaults.
 */
namespace Norvella.CrossPromo;

public sealed class InteractiveIconsConfiguration : AdUnitConfiguration;
