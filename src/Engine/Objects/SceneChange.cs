/*
 * Selects how a scene operation finishes: Replace unloads the loaded scenes before building, Add
 * only builds.
 */
namespace Driftrow.Engine;

internal enum SceneChange
{
    Replace,
    Add,
    Unload,
}
