using Code.ZPSDKControllers;

/// <summary>Opening the loot offer.</summary>
public partial class LootAnimal
{
    private const float MaxRayDistance = 100;
    private const float MaxMultiplier = 3;

    private static readonly PerHost<bool> acceptsTaps = new(static () => true);

    /// <summary>
    /// Whether animals can be tapped. The game itself never turns this off; it is there for callers that block taps until the next screen
    /// closes.
    /// </summary>
    public static bool isInteractable
    {
        get => acceptsTaps.Value;
        set => acceptsTaps.Value = value;
    }

    /// <summary>The reward multiplier, from 1 to 3. It rises with each animal that was missed or declined.</summary>
    public static float multiplier
    {
        get => Preferences.GetFloat("LootAnimalMultiplier", 1) is >= 1 and <= MaxMultiplier and var stored ? stored : 1;
        set => Preferences.SetFloat("LootAnimalMultiplier", value);
    }

    public bool wasUiShown { get; private set; }

    /// <summary>Raises the multiplier by 1. At the maximum, it has a 50% chance of resetting to 1.</summary>
    public static void RaiseMultiplier()
    {
        var resets = multiplier == MaxMultiplier && Chance.Next(0, 10) <= 4;
        multiplier = resets ? 1 : Math.Min(multiplier + 1, MaxMultiplier);
    }

    /// <summary>Opens the offer.</summary>
    public virtual void SetLootActive()
    {
        if (movementType != MovementType.UI)
            ShowCloseUp(height: 5);
        if (RemoteParameters.useHiddenAlbatrossPrice)
        {
            UILootScreenAlt.fromAnimal = Object;
            UILootScreenAlt.instance?.Show(animalName, isOnBoardingAnimal);
        }
        else
        {
            UILootScreen.fromAnimal = Object;
            UILootScreen.instance?.Show(animalName, isOnBoardingAnimal);
        }

        worldUI.OrNull()?.SetActive(false);
        Scenes.Destroy(marker?.Object);
        wasUiShown = true;
    }

    /// <summary>Opens the offer in place of the menus that the player may have open.</summary>
    public void Press()
    {
        if (wasUiShown || !isInteractable)
            return;
        if (movementType != MovementType.UI)
        {
            GameManager.HideUpgradeUI();
            if (UIGoldenToolScreen.instance is { isVisible: true } goldenTool)
                goldenTool.Hide();
            if (UIMapScreen.instance is { isVisible: true } map)
                map.Hide();
            if (UIMinimap.instance is { isVisible: true } overview)
                overview.Hide();
        }

        SetLootActive();
    }

    protected override void OnContactStay(Contact contact)
    {
        if (wasUiShown || isClickOnly || contact.Object.GetInParents<Player>() is not { Enabled: true } player)
            return;

        // The offer waits until no screen is open and the player is not in a dialogue.
        if (!player.isFrozen && Host.Current.Get<OpenScreens>().Top == null)
            SetLootActive();
    }

    protected void ShowCloseUp(float height) =>
        BorrowedCamera.Take(this, Transform, new Vector3(0, height, -3), new Vector3(0, -3.3f, 0), hidesGoods: false);

    /// <summary>Checks for a press on the animal, whether it is in the world or on the UI layer.</summary>
    private void HandlePress()
    {
        if (wasUiShown || !Pointer.WentDown || GameUtil.IsPointerOverUi())
            return;
        var camera = movementType == MovementType.UI ? LootAnimalManager.instance?.lootAnimalUICam : Camera.Main;
        if (camera == null)
            return;
        // Check all hits, since the zone of a tree or hut may be in front of the animal.
        var hits = PhysicsRay.All(camera.ScreenToRay(Pointer.Position), MaxRayDistance, 1 << Object.Layer, triggers: true);
        if (hits.Exists(hit => hit.Object.GetInParents<LootAnimal>() == this))
            Press();
    }
}
