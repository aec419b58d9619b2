/// <summary>Shows a different model for each prestige level.</summary>
public sealed class PrestigeModels : Component
{
    /// <summary>
    /// Indexed by prestige level; levels past the end show the last model.
    /// </summary>
    public List<SceneObject> modelsForPrestige = [];

    public void SetModel() => PrestigeManager.ShowOnly(modelsForPrestige);

    protected override void OnStarted()
    {
        SetModel();
        // addPrestige stores the new level before raising this, so SetModel sees it.
        PrestigeManager.onPrestige.Add(SetModel);
    }

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(SetModel);
}
