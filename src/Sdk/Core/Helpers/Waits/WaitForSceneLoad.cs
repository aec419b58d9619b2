using Driftrow.Engine;

namespace Norvella;

/// <summary>Loads a scene and lets a routine wait for it.</summary>
public sealed class WaitForSceneLoad(string path, bool additive = false) : AsyncOperationYieldInstruction(Scenes.LoadAsync(path, additive));
