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

    protected override void OnStarted()
    {
        base.OnStarted();
        if (movementType != MovementType.UI)
            model.Transform.LocalPosition += new Vector3(0, Height, 0);
    }
}
