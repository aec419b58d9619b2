/// <summary>A pen whose animals drop products to pick up.</summary>
public sealed class ProductionBuildingAnimalPen : GatheringProducer
{
    public List<Template> animalTemplates = [];
    public Template productTemplate = null!;

    /// <summary>The animals' maximum distance from the tile centre on each axis.</summary>
    public float roamDistance = 1.5f;

    public readonly List<FarmAnimal> animals = [];

    /// <summary>The dropped products that have not been picked up.</summary>
    public readonly List<SceneObject> products = [];

    public void AddAnimal()
    {
        var animal = animalTemplates.RandomItem()!.Build(Transform);
        animal.Transform.LocalScale *= 0.5f;
        animals.Add(
            animal.Add<FarmAnimal>(a => a.roamDistance = roamDistance).Setup(segment!, productTemplate, timeToMaxProduction, AddProduct)
        );
    }

    public override void SetupTargetPoints()
    {
        harvestPoints.Clear();
        foreach (var product in products)
            harvestPoints.Add(product.Transform);
    }

    public override void OnProduce()
    {
        base.OnProduce();
        foreach (var animal in animals)
            animal.StartProduce();
    }

    public override void OnHarvestComplete()
    {
        base.OnHarvestComplete();
        ClearProducts();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PrestigeManager.onPrestige.Add(ResetPen);
    }

    protected override void OnFrame()
    {
        if (animals.Count == 0 && segment is { state: BaseWorldSegment.State.ACTIVE })
        {
            for (var i = 0; i < maxProduction; i++)
                AddAnimal();
        }

        base.OnFrame();
        if (state == State.HARVESTING)
            ReplaceMissingProducts();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PrestigeManager.onPrestige.Remove(ResetPen);
    }

    protected override void Gather(BaseCharacter user)
    {
        for (var i = 0; i < products.Count && hasProduct; i++)
        {
            var product = products[i];
            if (Vector3.Distance(user.Transform.Position, product.Transform.Position) >= harvestRadius * 2)
                continue;
            products.RemoveAt(i--);
            CollectItem(user, product.Transform, user.GetHarvestSpeed(resourceType));
            Scenes.Destroy(product);
        }
    }

    private void AddProduct(SceneObject product)
    {
        products.Add(product);
        harvestPoints.Add(product.Transform);
    }

    /// <summary>Makes animals drop the missing products when the pen was filled without any, as by a tidal wave or a prestige.</summary>
    private void ReplaceMissingProducts()
    {
        var missing = currentProduction - products.Count;
        foreach (var animal in animals)
        {
            if (animal.isProducing)
                missing--;
        }

        foreach (var animal in animals)
        {
            if (missing <= 0)
                return;
            if (animal.isProducing)
                continue;
            animal.StartProduce();
            missing--;
        }
    }

    /// <summary>Resets the pen on a prestige. The animals destroy themselves; new ones spawn when the tile is bought again.</summary>
    private void ResetPen()
    {
        animals.Clear();
        ClearProducts();
    }

    private void ClearProducts()
    {
        products.ForEach(Scenes.Destroy);
        products.Clear();
        harvestPoints.Clear();
    }
}
