public abstract partial class BaseWorldSegment
{
    public void Save()
    {
        if (state == State.BROKEN)
            EngineLog.Info($"Broken Tile Saved: {id}");
        // A broken tile is stored with both flags true, since isOwned covers BROKEN. A pending
        // unlock is stored as active, so it loads as owned.
        Preferences.SetText(
            "world." + id,
            RecordJson.Write(
                new SaveData
                {
                    id = id,
                    currentPaid = currentPaid,
                    isActive = isOwned || isUnlockPending,
                    isBroken = state == State.BROKEN,
                }
            )
        );
    }

    /// <summary>Restores the saved state, without animation or events.</summary>
    public void Load()
    {
        if (!StoredText.TryRead<SaveData>(Preferences.GetText("world." + id), out var stored) || stored == null)
            return;
        // A negative or NaN amount fails the comparison and becomes 0.
        currentPaid = stored.currentPaid >= 0 ? stored.currentPaid : 0;
        if (stored.isBroken)
            EngineLog.Info($"Broken Tile Loaded: {id}");
        // isBroken is tested first because a broken tile also has isActive set; the reverse order
        // would load it as ACTIVE.
        SetState(
            stored.isBroken ? State.BROKEN
                : stored.isActive ? State.ACTIVE
                : State.INACTIVE,
            notInitialLoad: false
        );
    }
}
