/// <summary>Where the player pays for a broken tile and hammers it whole.</summary>
public sealed class RepairWorldSegment : Component
{
    public ActionTrigger action = null!;
    public Health health = null!;
    public SceneObject repairCostUI = null!;
    public Label repairCostAmountLeft = null!;
    public bool paidFor;
    public bool canPay;
    public double costToRepair;
    public double currentPaid;

    public void Begin(BaseCharacter character) { } // TODO

    public void End(BaseCharacter character) { } // TODO

    public bool AllowUse(BaseCharacter character) => false; // TODO

    public void DoRepair(BaseCharacter character) { } // TODO

    public void PayToRepair() { } // TODO

    public void OnFixed() { } // TODO

    public void Save() { } // TODO

    public void Load() { } // TODO

    public void resetSave() { } // TODO

    public sealed class SaveData
    {
        public string id = "";
        public double currentPaid;
        public bool paidFor;
    }
}
