public partial class LootAnimal
{
    /// <summary>How a loot animal moves.</summary>
    public abstract class Job(LootAnimal owner)
    {
        public readonly LootAnimal owner = owner;

        /// <summary>
        /// OnFrame calls this once per frame on the current job, before the lifetime is counted
        /// down.
        /// </summary>
        public abstract void Update();

        /// <summary>
        /// A job has no scene object of its own, so ending it removes the animal; OnLifeTimeEnd
        /// calls this when time runs out.
        /// </summary>
        public void EndAndDestroy() => Scenes.Destroy(owner.Object);
    }

    public sealed class RandomMovementJob(LootAnimal owner) : Job(owner)
    {
        public override void Update() { } // TODO
    }

    public sealed class FollowTargetPos(LootAnimal owner, Transform target) : Job(owner)
    {
        public readonly Transform target = target;

        public override void Update() { } // TODO
    }

    public sealed class UIMovementJob(LootAnimal owner) : Job(owner)
    {
        public override void Update() { } // TODO
    }
}
