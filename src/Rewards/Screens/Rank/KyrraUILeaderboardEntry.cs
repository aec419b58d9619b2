namespace KyrraSDK.UI;

/// <summary>One row of a leaderboard: position, name and score.</summary>
public sealed class KyrraUILeaderboardEntry : Component
{
    public Label posTXT = null!;
    public Label usernameTXT = null!;
    public Label satsTXT = null!;
    public SceneObject satIcon = null!;
    public SceneObject scoreIcon = null!;

    /// <summary>The backgrounds of the top positions' rank numbers.</summary>
    public IReadOnlyList<BoxLook> medals = [];

    public string username = "";
    public string? scoreType;
    public int sats;
    public int pos;

    public void Setup(string username, int score, int position, string? scoreType)
    {
        this.username = username;
        sats = score;
        pos = position;
        this.scoreType = scoreType;
        Refresh();
    }

    /// <summary>Displays the current values of the fields; a score without a type is in QRIX.</summary>
    public void Refresh()
    {
        usernameTXT.SetPlainText(username);
        satsTXT.Text = $"{sats}";
        posTXT.Text = $"{pos}";
        posTXT.Look = medals.ElementAtOrDefault(pos - 1) ?? BoxLook.None;
        satIcon.SetActive(string.IsNullOrEmpty(scoreType));
        scoreIcon.SetActive(!satIcon.ActiveSelf);
    }
}
