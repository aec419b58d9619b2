/*
 * Moves a loot animal by wandering, following a target or crossing the screen. Each constructor
 * already starts the movement, so the animal's model and agent must be ready before a job is
 * created; afterwards OnFrame calls Update on the current job. Wandering and following steer the
 * agent through GoTo, and their timers wait until it has accepted a destination. The screen
 * crossing bypasses the agent and derives its position from the animal's remaining lifetime.
 */
using Code.ZPSDKControllers;

// The jobs that move the animal.
public partial class LootAnimal
{
    /// <summary>How a loot animal moves.</summary>
    public abstract class Job(LootAnimal owner)
    {
        /// <summary>Seconds of real time before pathfinding is retried.</summary>
        private const float RetryTime = 1;

        public readonly LootAnimal owner = owner;
        /// <summary>
        /// Holds the result of the latest SetDestination call; while false, the wander and follow
        /// timers stand still.
        /// </summary>
        public bool hasBegan;

        /// <summary>
        /// Keeps a job to one pending retry, however often GoTo fails in the meantime.
        /// </summary>
        private bool isRetrying;

        public abstract void Update();

        /// <summary>
        /// Leave also raises the reward multiplier if the offer was never opened.
        /// </summary>
        public void EndAndDestroy() => owner.Leave();

        /// <summary>Sets the animal's destination, retrying automatically if there is no path.</summary>
        protected void GoTo(Func<Vector3> getDestination)
        {
            // The destination is evaluated on every attempt, so a retry picks a new random point
            // or the target's current position.
            hasBegan = owner.agent.SetDestination(getDestination());
            if (hasBegan || isRetrying)
                return;
            if (owner.debug)
                EngineLog.Info("can't path to target point");
            isRetrying = true;
            owner.After(
                RetryTime,
                () =>
                {
                    isRetrying = false;
                    // A job that was replaced during the wait must not steer the agent any more.
                    if (owner.currentJob == this)
                        GoTo(getDestination);
                }
            );
        }
    }

    /// <summary>Wanders around the spawn position.</summary>
    public sealed class RandomMovementJob : Job
    {
        private const float WanderDistance = 2;

        /// <summary>
        /// Each destination is measured from this fixed point, at most 2 units away on X and Z, so
        /// the wandering does not drift off.
        /// </summary>
        private readonly Vector3 originalPos;
        private float idleTime;
        private float maxWanderTime;

        public RandomMovementJob(LootAnimal owner)
            : base(owner)
        {
            originalPos = owner.Transform.Position;
            Begin();
        }

        public override void Update()
        {
            if (!hasBegan)
                return;
            idleTime += Clock.Delta;
            // The timer starts when the destination is set, so the 3 to 6 seconds include the walk
            // itself.
            if (idleTime > maxWanderTime)
                Begin();
        }

        private void Begin()
        {
            idleTime = 0;
            maxWanderTime = Chance.Range(3, 6);
            GoTo(() =>
                originalPos + new Vector3(Chance.Range(-WanderDistance, WanderDistance), 0, Chance.Range(-WanderDistance, WanderDistance))
            );
        }
    }

    /// <summary>Follows a target while swaying from side to side.</summary>
    public sealed class FollowTargetPos : Job
    {
        private const float MaxFollowTime = 1;
        private const float SwayAmplitude = 0.6f;
        private const float SwayFrequency = 3;
        private const float SwaySmoothing = 8;

        public readonly Transform target;

        private float idleTime;

        public FollowTargetPos(LootAnimal owner, Transform target)
            : base(owner)
        {
            this.target = target;
            GoTo(() => target.Position);
        }

        public override void Update()
        {
            // The target can be destroyed while the animal still lives.
            if (!target.IsAlive())
                return;
            var model = owner.model.Transform;
            // Using the model's own height for the look-at point turns it only sideways, without
            // tilting it up or down.
            if (owner.alwaysLookAtCamera && Camera.Main is { } camera)
                model.LookAt(camera.Transform.Position with { Y = model.Position.Y });
            // Swaying comes before the path check, so the model keeps moving while a retry is
            // pending.
            Sway(model);
            if (!hasBegan)
                return;
            idleTime += Clock.Delta;
            if (idleTime <= MaxFollowTime)
                return;
            idleTime = 0;
            // The agent heads for where the target was at this moment, so the destination is
            // renewed after each second.
            GoTo(() => target.Position);
        }

        /// <summary>Sways the model sideways, preserving the height offset of flying animals.</summary>
        private static void Sway(Transform model)
        {
            // The offset swings up to 0.6 units along world X, about once every 2.1 seconds (2π /
            // 3), and is converted to the model's own space.
            var swayTarget = model.InverseTransformPoint(
                model.Position + new Vector3(SwayAmplitude * MathF.Sin(SwayFrequency * (float)Clock.Time), 0, 0)
            );
            // At 60 frames per second this covers about 0.13 of the remaining distance; the clamp
            // stops frames longer than 0.125 seconds from overshooting.
            var position = Vector3.Lerp(model.LocalPosition, swayTarget, Math.Clamp(SwaySmoothing * Clock.Delta, 0, 1));
            model.LocalPosition = position with { Y = model.LocalPosition.Y };
        }
    }

    /// <summary>Moves the animal across the screen once, showing its reward.</summary>
    public sealed class UIMovementJob : Job
    {
        private const float RewardFraction = 0.6f;
        private const float TutorialReward = 100;

        private readonly SimpleVectorPath path;
        private readonly float startlife;

        public UIMovementJob(LootAnimal owner)
            : base(owner)
        {
            var manager = LootAnimalManager.instance!;
            path =
                RemoteParameters.useInWorldDoubleBar && !RemoteParameters.useUniversalGoldenHarvest
                    ? manager.lootAnimalUIPath
                    : manager.lootAnimalUIOffersActivePath;
            // The lifetime at creation stands for the whole path, so it must be set before the job
            // is created.
            startlife = owner.lifeTime;
            // Update writes the position directly, so the agent must not steer as well.
            owner.agent.Enabled = false;
            var layer = Layers.Of("LootAnimalUI");
            foreach (var part in owner.model.Transform.Children)
                part.Object.Layer = layer;
            owner.Transform.SetParent(manager.lootAnimalCanvas);
            owner.Transform.LocalAngles = new Vector3(0, 180, 0);
            owner.Transform.Position = path.GetPosition(0);
            hasBegan = true;
            ShowOffer(isRewardHidden: RemoteParameters.useHiddenAlbatrossPrice);
        }

        public override void Update() => owner.Transform.Position = path.GetPosition(path.totalLength * (1 - (owner.lifeTime / startlife)));

        private void ShowOffer(bool isRewardHidden)
        {
            // A multiplier of 1 shows neither badge.
            owner.timesTwoText.OrNull()?.SetActive(!isRewardHidden && multiplier == 2);
            owner.timesThreeText.OrNull()?.SetActive(!isRewardHidden && multiplier == 3);
            if (owner.rewardAmountText is not { } label)
                return;
            var amount = FTUEManager.isOnboarding
                ? TutorialReward
                : MathF.Floor(ResourceManager.highestResourceUnlockValue * RewardFraction * multiplier);
            label.Text = isRewardHidden ? "" : Currency.Format(amount, useSymbol: true);
        }
    }
}
