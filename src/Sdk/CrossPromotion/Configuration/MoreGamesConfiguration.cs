/*
 * Gives More Games a settings type of its own with the inherited defaults.
 */
namespace Norvella.CrossPromo;

public sealed class MoreGamesConfiguration : AdUnitConfiguration;
