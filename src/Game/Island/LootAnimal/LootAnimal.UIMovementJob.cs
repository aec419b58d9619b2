/*
 * Carries the animal along a screen path whose progress is tied to its lifetime, so it reaches the
 * end just as its time runs out. The constructor takes the animal off its agent, moves it under
 * the manager's canvas and fills in the reward labels once; after that, only the position changes.
 * LootAnimalManager.instance must exist by then.
 */
using Code.ZPSDKControllers;

public partial class LootAnimal
{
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
            startlife = owner.lifeTime;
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

        /// <summary>
        /// With 6.5 seconds at the start and 1.625 left, the animal is at 0.75 of the path. Opening
        /// the offer stops the countdown and so also halts the animal here.
        /// </summary>
        public override void Update() => owner.Transform.Position = path.GetPosition(path.totalLength * (1 - (owner.lifeTime / startlife)));

        private void ShowOffer(bool isRewardHidden)
        {
            owner.timesTwoText.OrNull()?.SetActive(!isRewardHidden && multiplier == 2);
            owner.timesThreeText.OrNull()?.SetActive(!isRewardHidden && multiplier == 3);
            if (owner.rewardAmountText is not { } label)
                return;
            // Outside onboarding, an unlock value of 7 and a multiplier of 3 give 12.6, shown as
            // 12.
            var amount = FTUEManager.isOnboarding
                ? TutorialReward
                : MathF.Floor(ResourceManager.highestResourceUnlockValue * RewardFraction * multiplier);
            label.Text = isRewardHidden ? "" : Currency.Format(amount, useSymbol: true);
        }
    }
}
