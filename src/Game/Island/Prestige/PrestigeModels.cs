/// <summary>Shows another model for each prestige level.</summary>
public sealed class PrestigeModels : Component
{
    public List<SceneObject> modelsForPrestige = [];

    public void SetModel() { } // TODO
}
