using static CharacterManager;

/// <summary>Where the player dresses the characters.</summary>
public sealed partial class UIShop : UIBaseScreen
{
    private static readonly PerHost<bool> teaches = new();

    public Character? selectedCharacter;
    public Skin? currentSkin;
    public ShopManager.ShopSet? selectedShopSet;

    /// <summary>The skins of the selected character.</summary>
    public ListRows<UIShopItem> list = null!;

    /// <summary>On the HUD: something in here deserves a look.</summary>
    public SceneObject? newMarker;

    public Label counterLabel = null!;
    public Label counterLabelMax = null!;

    /// <summary>The stage, there only while the shop is open.</summary>
    public SceneObject shopDisplay = null!;

    private int characterIndex;

    public static UIShop? instance => SceneSingle<UIShop>.Current;

    /// <summary>Whether the player's first skin still waits to be bought.</summary>
    public static bool isOnboarding
    {
        get => teaches.Value;
        set => teaches.Value = value;
    }

    public bool newMarkerVisible => Sets.Exists(static set => SkinsOf(set).Exists(set.IsNew));

    private static List<ShopManager.ShopSet> Sets => ShopManager.instance?.shopSets ?? [];

    public override void Show()
    {
        base.Show();
        EnableButtons();
        shopDisplay.SetActive(true);
        SetCharacter(0);
        if (Sets.Find(static set => set.character == Characters.PLAYER) is { } own && SkinsOf(own) is { Count: > 0 } skins)
        {
            isOnboarding = skins.Find(static skin => skin.unlockMethod == Skin.UnlockMethod.ONBOARDING) is { isUnlocked: false };
            SetShopSet(own, Worn(own) ?? skins[0]);
        }

        newMarker?.SetActive(false);
    }

    /// <param name="direction">-1 or 1 to step through the characters, 0 to draw again.</param>
    public void SetCharacter(int direction)
    {
        if (Sets.Count == 0) return;
        characterIndex = (characterIndex + direction + Sets.Count) % Sets.Count;
        (counterLabel.Text, counterLabelMax.Text) = ($"{characterIndex + 1}", $"{Sets.Count}");
        var set = Sets[characterIndex];
        if (SkinsOf(set).FirstOrDefault() is not { } first) return;
        SetShopSet(set, first);
        set.ShowInShop(first);
        RefreshButtons();
    }

    public void SetShopSet(ShopManager.ShopSet set, Skin skin)
    {
        (selectedShopSet, selectedCharacter, currentSkin) = (set, CharacterManager.instance?.GetCharacter(set.character), skin);
        ShopManager.instance!.Refresh(skin.character);
        ShopManager.instance.SelectDisplayModel(skin);
        Populate();
        RefreshButtons();
    }

    public void Populate()
    {
        list.Clear();
        var shown = selectedCharacter?.character ?? Characters.PLAYER;
        if (Sets.Find(set => set.character == shown) is not { } set) return;
        foreach (var skin in SkinsOf(set)) list.Add().SetItem(set, skin);
    }

    public void RefreshNewMarker() => newMarker?.SetActive(newMarkerVisible);

    protected override void OnLeaving() => shopDisplay.SetActive(false);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIShop>.Current = this;
        shopDisplay.SetActive(false);
    }

    protected override void OnStarted()
    {
        Populate();
        RefreshNewMarker();
        Currencies.money.onChanged.Add(RefreshNewMarker);
    }

    protected override void OnDestroyed() => Currencies.money.onChanged.Remove(RefreshNewMarker);

    private static List<Skin> SkinsOf(ShopManager.ShopSet set) => CharacterManager.instance?.GetCharacter(set.character)?.skins ?? [];

    /// <summary>None when the stored skin is gone; the first one is worn then.</summary>
    private static Skin? Worn(ShopManager.ShopSet set) => CharacterManager.instance?.GetCharacter(set.character)?.activeSkin;
}
