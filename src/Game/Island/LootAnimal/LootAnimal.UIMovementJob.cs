using Code.ZPSDKControllers;

public partial class LootAnimal
{
    /// <summary>Moves the animal across the screen once, showing its reward.</summary>
    public sealed class UIMovementJob : Job
    {
        private const float RewardShare = 0.6f;
        private const float NewcomersReward = 100;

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
            ShowOffer(isSecret: RemoteParameters.useHiddenAlbatrossPrice);
        }

        public override void Update() => owner.Transform.Position = path.GetPosition(path.totalLength * (1 - (owner.lifeTime / startlife)));

        private void ShowOffer(bool isSecret)
        {
            owner.timesTwoText.OrNull()?.SetActive(!isSecret && multiplier == 2);
            owner.timesThreeText.OrNull()?.SetActive(!isSecret && multiplier == 3);
            if (owner.rewardAmountText is not { } label)
                return;
            var amount = FTUEManager.isOnboarding
                ? NewcomersReward
                : MathF.Floor(ResourceManager.highestResourceUnlockValue * RewardShare * multiplier);
            label.Text = isSecret ? "" : Currency.Format(amount, useSymbol: true);
        }
    }
}
