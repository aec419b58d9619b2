/// <summary>A field whose crops are picked by walking among them.</summary>
public sealed class ProductionBuildingCropField : ProductionBuilding
{
    public List<SceneObject> crops = [];
    public float harvestRadius = 0.5f;
    public Vector3 cropModelPosOffset;

    public void End(BaseCharacter user) => user.speedModifier = 1;

    // TODO
}
