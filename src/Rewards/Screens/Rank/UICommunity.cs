/*
 * Turns a press into a static event that carries the button's key. The rank page uses the key to
 * choose a board, while each button compares it with its own, so the pressed one lights up and the
 * others go dark without knowing of each other.
 */
namespace KyrraSDK.UI;

/// <summary>The button that selects one community's leaderboard.</summary>
public sealed class UICommunity : Component
{
    private static readonly PerHost<Action<string>?> clicked = new();

    public List<Label> compName = [];
    public BoxLook buttonActive = BoxLook.None;
    public BoxLook buttonInactive = BoxLook.None;
    public SceneObject textSelected = null!;
    public SceneObject textNotSelected = null!;

    private Button button = null!;

    /// <summary>Raised with the key of whichever button was pressed.</summary>
    public static event Action<string>? onClicked
    {
        add => clicked.Value += value;
        remove => clicked.Value -= value;
    }

    public string Key { get; private set; } = "";

    /// <summary>
    /// Must run before any selection change, because it fetches the Button that SetSelected
    /// restyles.
    /// </summary>
    public void Setup(string name, bool selected)
    {
        compName.ForEach(label => label.SetPlainText(name));
        button = Get<Button>()!;
        button.SetListener(OnClick);
        Key = name;
        SetSelected(selected);
    }

    public void OnClick() => Guard.Raise(clicked.Value, Key);

    public void OnClicked(string key) => SetSelected(key == Key);

    protected override void OnCreated() => onClicked += OnClicked;

    /// <summary>
    /// Leaves the static event, which would otherwise still call SetSelected on a destroyed button.
    /// </summary>
    protected override void OnDestroyed() => onClicked -= OnClicked;

    private void SetSelected(bool selected)
    {
        button.Look = selected ? buttonActive : buttonInactive;
        textSelected.SetActive(selected);
        textNotSelected.SetActive(!selected);
    }
}
