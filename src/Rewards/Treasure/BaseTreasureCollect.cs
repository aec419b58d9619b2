using KyrraSDK.UI;

namespace KyrraSDK;

/// <summary>Makes a chest collectable once, and removes it when its time is up.</summary>
public class BaseTreasureCollect : Component
{
    /// <summary>The state that a collected chest plays, if it has an animator.</summary>
    public const string OpenState = "Open";

    public bool collected;

    public virtual void OnSpawned() => this.After(TreasureSettings.treasurePendingTime, OnTreasureExpired);

    public virtual void OnCollect()
    {
        if (collected)
            return;
        KyrraUITreasureFound.instance?.Show(false);
        collected = true;
        Get<Animator>()?.Play(OpenState);
    }

    public virtual void OnGotPrizes() { }

    public virtual void OnTreasureExpired() => Scenes.Destroy(Object);
}
