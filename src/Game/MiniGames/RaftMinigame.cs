using System.Globalization;

/// <summary>One mini-game of the raft: its objects in the scene and its cooldown.</summary>
public sealed class RaftMinigame
{
    private const int MaxMinutesLeft = 1000;

    /// <summary>Raised at every start of this game, after its scene object is activated.</summary>
    public readonly EventList onMinigameStart = new();

    public ID id;

    /// <summary>The icon of the game's button in the mini-game menu.</summary>
    public Sprite? icon;
    public string title = "";

    /// <summary>The object tree of the game; active only while the game runs.</summary>
    public SceneObject? gameScene;

    /// <summary>The zone that offers the game.</summary>
    public SceneObject? trigger;

    /// <summary>The game's sign above its zone.</summary>
    public SceneObject? UI;

    public ReplayType replayType;

    /// <summary>The cooldown's length, counted from the end of the last game.</summary>
    public int cooldownMinutes;

    /// <summary>Identifies a mini-game. The member names are part of preference keys and must not change.</summary>
    public enum ID
    {
        FISHING = 0,
        DIVING = 1,
        NET_THROW = 2,
        SHARK_ATTACK = 3,
        COOKING = 4,
        TREE_SHAKE = 5,
        FISHING_2 = 6,
        DIVING_2 = 7,
        NET_THROW_2 = 8,
        COOKING_2 = 9,
        TREE_SHAKE_2 = 10,
    }

    public enum ReplayType
    {
        /// <summary>Playable only when the cooldown is over.</summary>
        COOLDOWN = 0,

        /// <summary>A rewarded video skips the cooldown.</summary>
        COOLDOWN_OR_RV = 1,
    }

    /// <summary>Whole minutes of cooldown left. A missing or unreadable timestamp means no cooldown.</summary>
    public int TimeLeft
    {
        get
        {
            if (!DateTime.TryParse(Preferences.GetText(CooldownKey), CultureInfo.CurrentCulture, out var ended))
                return 0;
            // The clock has been set back since: restart the cooldown, which would otherwise last until that time comes.
            if (ended > Clock.Now)
            {
                Save();
                ended = Clock.Now;
            }

            return (int)Math.Clamp(cooldownMinutes - Math.Truncate((Clock.Now - ended).TotalMinutes), 0, MaxMinutesLeft);
        }
    }

    public bool HasDoneCooldown => TimeLeft == 0;

    private string CooldownKey => "MinigameCooldown-" + id;

    public void Start()
    {
        gameScene.OrNull()?.SetActive(true);
        onMinigameStart.Invoke();
    }

    public void End()
    {
        gameScene.OrNull()?.SetActive(false);
        Save();
    }

    /// <summary>Starts the cooldown.</summary>
    public void Save() => Preferences.SetText(CooldownKey, Clock.Now.ToString(CultureInfo.CurrentCulture));
}
