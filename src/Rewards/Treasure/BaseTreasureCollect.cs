using KyrraSDK.UI;

namespace KyrraSDK;

/// <summary>Makes a chest collectable until its prizes have been claimed, and removes it when its time is up.</summary>
public class BaseTreasureCollect : Component
{
    /// <summary>The state that a collected chest plays, if it has an animator.</summary>
    public const string OpenState = "Open";

    /// <summary>The state that a chest plays when it can be collected again.</summary>
    public const string ClosedState = "Closed";

    public bool collected;

    /// <summary>The player to whom the platform gave the chest. It pays nobody else.</summary>
    private string? ownerId;

    public virtual void OnSpawned()
    {
        this.After(TreasureSettings.treasurePendingTime, OnTreasureExpired);
        ownerId = PlayerAPI.currentUser?.id;
        UserDataManager.ListenForData<User>(OnUserRefreshed);
    }

    public virtual void OnCollect()
    {
        if (collected)
            return;
        if (KyrraUITreasureFound.instance is { } screen)
        {
            screen.onGivenUp = Close;
            screen.Show(false);
        }

        collected = true;
        Get<Animator>()?.Play(OpenState);
    }

    public virtual void OnGotPrizes() { }

    public virtual void OnTreasureExpired() => Scenes.Destroy(Object);

    private void OnUserRefreshed(User user)
    {
        if (ownerId != null && PlayerAPI.currentUser?.id != ownerId)
            OnTreasureExpired();
    }

    private void Close()
    {
        collected = false;
        Get<Animator>()?.Play(ClosedState);
    }
}
