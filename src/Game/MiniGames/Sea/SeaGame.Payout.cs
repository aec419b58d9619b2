using System.Collections;

// Counting the catch and collecting its money.
public abstract partial class SeaGame
{
    private const float CountDelay = 0.5f;
    private const float MaxCountSeconds = 2.5f;
    private const float MaxSecondsPerFish = 0.3f;

    /// <summary>The maximum number of floating texts at a time. A large catch is counted so fast that more would overlap.</summary>
    private const int MaxCountTexts = 3;

    private readonly Queue<SceneObject?> countTexts = [];

    /// <summary>The payout of the running game.</summary>
    protected abstract double Money { get; set; }

    protected abstract CollectChoice PayoutChoice { get; }

    public IEnumerator CountFishes(Action counted)
    {
        yield return Wait.Seconds(CountDelay);
        RemovePickupEffects();
        foreach (var fish in caughtFish)
        {
            Count(fish);
            yield return Wait.Seconds(Math.Min(MaxCountSeconds / caughtFish.Count, MaxSecondsPerFish));
        }

        if (caughtFish.Count > 0)
            SoundManager.PlayClip("win");
        counted();
    }

    /// <summary>The handler of both collect buttons. The game ends without waiting for a video.</summary>
    public void Collect(bool isTimesThree)
    {
        if (!PayoutChoice.CollectMoney(isTimesThree, Money))
            return;
        BorrowedCamera.GiveBack(this);
        Screen.HideCollectButton();
        Screen.HideMoney();
        Screen.Hide(() =>
        {
            UIHudScreen.instance?.panel.SetActive(true);
            OnCollected();
            RaftMinigameManager.EndMinigame();
        });
    }

    protected virtual void OnCollected() { }

    /// <summary>Enters the finished phase and starts counting the catch.</summary>
    protected void Finish()
    {
        CurrentPhase = Phase.Finished;
        ResetDiveCamera();
        Screen.HideDepthMeter();
        Screen.ShowMoney();
        StartRoutine(CountFishes(Screen.ShowCollectButton));
    }

    private void Count(CollectableFishObject fish)
    {
        var value = CatchPayout.PerPiece(caughtFish.Count);
        Money += value;
        Screen.SetMoney(Money);

        var size = 0.5f + (0.75f * Math.Clamp(value / (ResourceManager.highestResourceUnlockValue * 0.1f), 0, 1));
        countTexts.Enqueue(
            FXManager.MakeFloatingText("+" + Currency.Format(value, 2, false), fish.Transform.Position - Vector3.UnitY, size, Color.White)
        );
        if (countTexts.Count > MaxCountTexts)
            Scenes.Destroy(countTexts.Dequeue().OrNull());
        SoundManager.PlaySound(SoundManager.SoundEventType.COIN_COUNT);
        fish.Object.SetActive(false);
    }
}
