/// <summary>A tile that unregisters itself and its producer while its raft is inactive.</summary>
public sealed class WorldSegment : BaseWorldSegment
{
    private bool wasDisabled;
    /// <summary>
    /// Stays null if the producer was missing or not registered when the tile was disabled, so
    /// enabling restores only what disabling removed.
    /// </summary>
    private ProductionBuilding? hiddenProducer;

    protected override void OnEnabled()
    {
        // Without an earlier disable there is nothing to restore.
        if (!wasDisabled)
            return;
        wasDisabled = false;
        objects.Add(this);
        // The check avoids a duplicate entry if the producer was registered again in the meantime.
        if (hiddenProducer.IsAlive() && !ProductionBuilding.objects.Contains(hiddenProducer))
            ProductionBuilding.objects.Add(hiddenProducer);
    }

    protected override void OnDisabled()
    {
        var producer = activeModel.GetInChildren<ProductionBuilding>(includeInactive: true);
        hiddenProducer = producer != null && ProductionBuilding.objects.Remove(producer) ? producer : null;
        objects.Remove(this);
        wasDisabled = true;
    }
}
