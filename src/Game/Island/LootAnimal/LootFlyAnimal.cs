/// <summary>A loot animal that hovers above the ground.</summary>
public sealed class LootFlyAnimal : LootAnimal
{
    private const float Height = 5;

    public override void SetLootActive()
    {
        base.SetLootActive();
        if (movementType == MovementType.UI)
            return;
        ShowCloseUp(height: 10);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Already here, since the model would otherwise be drawn on the ground first.
        if (modelType == ModelType.USE_EXISTING)
            Raise(animalModel!);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        if (modelType == ModelType.SPAWN)
            Raise(model);
    }

    private void Raise(SceneObject bird)
    {
        if (movementType != MovementType.UI)
            bird.Transform.LocalPosition += new Vector3(0, Height, 0);
    }
}
