/// <summary>Offers and runs trips to the bonus island.</summary>
public sealed class VIPIslandManager : Component
{
    private static readonly PerHost<bool> plays = new();

    public bool canShow;
    public float timeToGather;
    public SceneObject vipLevel = null!;
    public SceneObject transitionScreen = null!;
    public Label transitionText = null!;
    public BonusIslandPlayer vipCharacter = null!;
    public Player player = null!;
    public Vector3 vipCharacterStartPos;

    /// <summary>Used up of <see cref="timeToGather"/>.</summary>
    public float timer;

    /// <summary>Whether the countdown runs.</summary>
    public static bool isPlaying
    {
        get => plays.Value;
        private set => plays.Value = value;
    }

    public void SetUpLevel() { } // TODO

    public void EndVIPLevel() => isPlaying = false; // TODO

    public void StartCountdown() { } // TODO

    public void ShowReward() { } // TODO

    public void OfferVIPLevel() { } // TODO

    public void SetCanShow(bool active) => canShow = active;
}
