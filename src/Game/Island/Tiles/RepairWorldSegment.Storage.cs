/// <summary>The saved state of the payment.</summary>
public sealed partial class RepairWorldSegment
{
    /// <summary>
    /// The extra prefix keeps this record apart from the one the tile saves under the same id. It
    /// reads segment, so OnCreated must have run.
    /// </summary>
    private string StorageKey => "world.repair" + segment.id;

    public void Save() =>
        Preferences.SetText(
            StorageKey,
            RecordJson.Write(
                new SaveData
                {
                    id = segment.id,
                    currentPaid = currentPaid,
                    paidFor = paidFor,
                }
            )
        );

    public void Load()
    {
        if (!StoredText.TryRead<SaveData>(Preferences.GetText(StorageKey), out var stored) || stored == null)
            return;
        currentPaid = stored.currentPaid >= 0 ? stored.currentPaid : 0;
        paidFor = stored.paidFor;
    }

    /// <summary>
    /// Overwrites the stored record too. If only the fields were cleared, Load could bring back
    /// paidFor as true and the next repair would cost nothing.
    /// </summary>
    public void resetSave()
    {
        currentPaid = 0;
        paidFor = false;
        Save();
    }

    /// <summary>The saved state of a repair.</summary>
    public sealed class SaveData
    {
        public string id = "";
        public double currentPaid;
        public bool paidFor;
    }
}
