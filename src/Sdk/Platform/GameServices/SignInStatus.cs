/*
 * PlayGamesPlugin parses the plug-in's status text by these names, so renaming one turns that
 * status into InternalError.
 */
namespace Norvella.GameServices;

public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}
