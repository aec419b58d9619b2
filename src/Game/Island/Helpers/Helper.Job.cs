public sealed partial class Helper
{
    /// <summary>What a helper is busy with.</summary>
    public abstract class Job
    {
        public Helper? owner;

        /// <summary>Whether it has started and is under way.</summary>
        public bool hasBegan;

        public abstract void Update();
    }

    public sealed class HarvestJob : Job
    {
        public ProductionBuilding? target;
        public Transform? targetHarvestPoint;
        public float idleTime;

        public override void Update() { } // TODO
    }

    public sealed class ReturnHomeJob : Job
    {
        public override void Update() { } // TODO
    }
}
