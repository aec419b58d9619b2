/// <summary>Offers a minute of double harvest to whoever steps on it.</summary>
public sealed class GoldenTool : Component
{
    public SceneObject mountPoint = null!;
    public TriggerCustomAction action = null!;
    public Color goldColor;
    public ProductionBuilding building = null!;

    public void Init(Template model, ProductionBuilding building) => this.building = building; // TODO

    public void DestroyThis() => Scenes.Destroy(Object);
}
