/// <summary>A field whose crops are picked by walking among them.</summary>
public sealed class ProductionBuildingCropField : GatheringProducer
{
    private const float CropSize = 0.65f;

    /// <summary>How far a crop is sunk into the soil.</summary>
    private const float PlantingDepth = 0.35f;

    private const float GrowTime = 0.5f;

    /// <summary>The crop objects, in order of growth; at least <see cref="ProductionBuilding.maxProduction"/> of them.</summary>
    public List<SceneObject> crops = [];

    public Vector3 cropModelPosOffset;

    /// <summary>
    /// Registers every crop, hidden ones included, in list order.
    /// </summary>
    public override void SetupTargetPoints()
    {
        harvestPoints.Clear();
        foreach (var crop in crops)
            harvestPoints.Add(crop.Transform);
    }

    public override void BeginProduction()
    {
        base.BeginProduction();
        // CollectItem removes each picked crop from harvestPoints, so the list is rebuilt for each
        // production run.
        SetupTargetPoints();
    }

    public override void UpdateModelProduction()
    {
        // Shows the first currentProduction crops: with 3 of 5 units, indices 0 to 2 are active
        // and 3 and 4 hidden. A crops list shorter than maxProduction would throw here.
        for (var i = 0; i < maxProduction; i++)
        {
            var isGrown = i < currentProduction;
            // Tested before SetActive below, so that only a crop going from hidden to shown
            // animates, not one that is already standing.
            if (isGrown && !crops[i].ActiveSelf && crops[i].Get<ProductionAnimation>() is { } growth)
                Grow(growth);
            crops[i].SetActive(isGrown);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AddGoldenTools();
    }

    protected override void OnStarted()
    {
        if (ResourceManager.GetData(resourceType)?.worldModel is { } model)
            crops.ForEach(crop => Plant(crop, model));
        base.OnStarted();
    }

    protected override void Gather(BaseCharacter user)
    {
        // Harvest speed widens the reach here instead of speeding up the stroke: a radius of 0.5
        // at speed 2 reaches crops nearer than 1 unit.
        var reach = harvestRadius * user.GetHarvestSpeed(resourceType);
        foreach (var crop in crops)
        {
            if (!crop.ActiveSelf || Vector3.Distance(user.Transform.Position, crop.Transform.Position) >= reach)
                continue;
            crop.SetActive(false);
            CollectItem(user, crop.Transform, animationSpeed: 1);
            // One call can pick several crops; this stops it once the last unit is booked.
            if (!hasProduct)
                return;
        }
    }

    private static void Grow(ProductionAnimation growth) =>
        SimpleAnimation.AnimateLinear(
            GrowTime,
            progress =>
            {
                // The crop may be destroyed during the half second of growth.
                if (growth.IsAlive())
                    growth.SetDelta(progress, ResourceManager.Type.WOOD);
            }
        );

    private void Plant(SceneObject crop, Template model)
    {
        // Only active objects have bounds; starting production hides the crop again.
        crop.SetActive(true);
        var plant = model.Build(crop.Transform);
        // Size comes before placement because scaling moves the plant's lowest point; the offset
        // comes last so that placement doesn't override it.
        GameUtil.SizeObjectToFixedWorldSizeXZ(plant, CropSize);
        GameUtil.PositionObjectOnFloor(plant, crop.Transform.Position - new Vector3(0, PlantingDepth, 0));
        plant.Transform.LocalPosition += cropModelPosOffset;
    }
}
