using Driftrow.Engine;

namespace Norvella;

/// <summary>Unloads a scene and lets a routine wait until it is gone.</summary>
public sealed class WaitForSceneUnload(string path) : AsyncOperationYieldInstruction(Scenes.UnloadAsync(path))
{
    public WaitForSceneUnload(Scene scene)
        : this(scene.Path) { }
}
