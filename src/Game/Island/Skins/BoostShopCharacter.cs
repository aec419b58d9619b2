/// <summary>The boost shop's keeper, who shows random thought bubbles.</summary>
public sealed class BoostShopCharacter : BaseCharacter
{
    private const float ThoughtTime = 5;

    public List<string> randomThoughts = [];

    protected override void OnStarted()
    {
        inventory = new Inventory("boostShop");
        ScheduleThought();
    }

    /// <summary>
    /// Every run waits a random delay between 20 and 40 and then schedules the next, so the single
    /// call in OnStarted keeps the cycle going.
    /// </summary>
    private void ScheduleThought() =>
        this.After(
            Chance.Next(20, 40),
            () =>
            {
                if (randomThoughts.RandomItem() is { } thought)
                    thoughts?.Show(thought, force: false, ThoughtTime, CharacterDialog.DialogType.THOUGHT);
                // Stands outside the check, so a round without a thought doesn't end the cycle.
                ScheduleThought();
            }
        );
}
