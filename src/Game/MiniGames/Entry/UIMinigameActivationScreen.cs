/// <summary>The menu of the mini-games that a zone offers: one button for each, with the state of its cooldown.</summary>
public sealed class UIMinigameActivationScreen : UIBaseScreen
{
    private const string OnboardedKey = "minigame.hasOnboarded";
    private const double RefreshMilliseconds = 500;

    public readonly List<SceneObject> activationButtons = [];

    public SceneObject buttonHolder = null!;

    /// <summary>The template of a button with the children "Inner/Icon", "Inner/RV", "Inner/Wait", "Title" and "Helper".</summary>
    public Template activationButtonTemplate = null!;

    public static UIMinigameActivationScreen? instance => SceneSingleton<UIMinigameActivationScreen>.Current;

    /// <summary>Whether the pointing hand has been shown.</summary>
    public bool hasOnBoarded => Preferences.GetInt(OnboardedKey) == 1;

    public void Show(List<RaftMinigame> minigames)
    {
        // A hut's menu that was opened by a click from a distance would overlap this one.
        Host.Current.Get<OpenScreens>().CloseAll();
        base.Show();
        activationButtons.ForEach(static button => Scenes.Destroy(button));
        activationButtons.Clear();
        activationButtons.AddRange(minigames.Select(CreateButton));

        if (hasOnBoarded || activationButtons.Count == 0)
            return;
        Child(activationButtons[0], "Helper").SetActive(true);
        Preferences.SetInt(OnboardedKey, 1);
    }

    protected override void OnCreated()
    {
        SceneSingleton<UIMinigameActivationScreen>.Current = this;
        base.OnCreated();
    }

    private static SceneObject Child(SceneObject button, string path) => button.Transform.Find(path)!.Object;

    private SceneObject CreateButton(RaftMinigame minigame)
    {
        var buttonObject = activationButtonTemplate.Build(buttonHolder.Transform);
        buttonObject.SetActive(true);
        var button = buttonObject.Get<Button>()!;
        button.Clicked.Add(() =>
        {
            RaftMinigameManager.StartMinigame(minigame);
            Hide();
        });
        Child(buttonObject, "Inner/Icon").Get<Image>()!.Sprite = minigame.icon;
        Child(buttonObject, "Title").Get<Label>()!.Text = minigame.title;
        Refresh(button, minigame);
        // A video may become ready while the menu is open.
        button.Every(RefreshMilliseconds, () => Refresh(button, minigame));
        return buttonObject;
    }

    /// <summary>Shows the cooldown, and whether the game can be started.</summary>
    private static void Refresh(Button button, RaftMinigame minigame)
    {
        var minutesLeft = minigame.TimeLeft;
        button.Interactable = RaftMinigameManager.CanStart(minigame);
        Child(button.Object, "Inner/RV").SetActive(minutesLeft > 0 && minigame.replayType == RaftMinigame.ReplayType.COOLDOWN_OR_RV);
        var wait = Child(button.Object, "Inner/Wait");
        wait.SetActive(minutesLeft > 0);
        wait.GetInChildren<Label>(includeInactive: true)!.Text = $"{minutesLeft} min";
    }
}
