/// <summary>What pens and fields do in their own way.</summary>
public partial class ProductionBuilding
{
    public virtual void Begin(BaseCharacter user) { } // TODO

    public virtual bool AllowBegin(BaseCharacter user) => user.CanHarvest(resourceType) && hasProduct;

    public virtual void SetupTargetPoints() => harvestPoints.Add(defaultHarvestPoint ?? Transform);

    public virtual float GetHarvestSpeed(BaseCharacter user) => user.GetHarvestSpeed(resourceType);

    public virtual void DoHarvest(BaseCharacter user) { } // TODO

    public virtual void UpdateModelProduction() => productionAnimation?.SetDelta(productionDt, ResourceManager.Type.WOOD);

    public virtual void UpdateModelHarvest() => harvestAnimation?.SetDelta(productionDt, ResourceManager.Type.WOOD);

    public virtual void BeginProduction() { } // TODO

    public virtual void OnProduce() { } // TODO

    public virtual void OnProductionComplete() => onProductionComplete.Invoke();

    public virtual void OnHarvest(int amount) { } // TODO

    public virtual void OnHarvestComplete() { } // TODO

    public virtual void SetAllowGoldToolSpawn(bool value) => allowGoldenTools = value;

    protected override void OnCreated() { } // TODO

    protected override void OnStarted() { } // TODO

    protected override void OnFrame() { } // TODO

    protected override void OnDestroyed() { } // TODO
}
