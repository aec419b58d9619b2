/// <summary>A pen whose animals drop products to pick up.</summary>
public sealed class ProductionBuildingAnimalPen : ProductionBuilding
{
    public List<Template> animalTemplates = [];
    public Template productTemplate = null!;
    public float harvestRadius = 0.5f;
    public readonly List<FarmAnimal> animals = [];
    public readonly List<SceneObject> products = [];

    public void End(BaseCharacter user) => user.speedModifier = 1;

    public void AddAnimal() { } // TODO
}
