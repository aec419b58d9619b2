/// <summary>A building with a purchase menu.</summary>
public abstract class Hut : Building
{
    /// <summary>Shown while something here can be bought.</summary>
    public SceneObject? affordablePrompt;

    protected abstract UIHutScreen? Menu { get; }

    /// <summary>Updates the hut's signs and prompts.</summary>
    public abstract void RefreshWorldUI();

    protected abstract void ShowMenu();

    protected override void OnCreated()
    {
        segment?.onClick.Add(OpenMenu);
        segment?.onUnClick.Add(CloseMenu);
    }

    protected override void OnStarted()
    {
        Currencies.money.onChanged.Add(RefreshWorldUI);
        RefreshWorldUI();
    }

    protected override void OnDestroyed() => Currencies.money.onChanged.Remove(RefreshWorldUI);

    /// <summary>Whether a resource can be harvested, that is, whether an owned tile has a producer of it.</summary>
    protected static bool IsHarvestable(ResourceManager.Type resource) => ResourceManager.GetData(resource) is { resourceUnlocked: true };

    private void OpenMenu()
    {
        if (Menu is { isVisible: false })
            ShowMenu();
    }

    private void CloseMenu()
    {
        // The menu may be showing another hut by now.
        if (Menu is { isVisible: true } menu && menu.building == this)
            menu.Hide();
    }
}
