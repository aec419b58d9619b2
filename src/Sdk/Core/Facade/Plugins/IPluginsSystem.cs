/*
 * Lets plugins request that touches be disabled and enabled again.
 */
namespace Norvella;

public interface IPluginsSystem
{
    event Action? DisableAllTouches;

    event Action? EnableAllTouches;
}
