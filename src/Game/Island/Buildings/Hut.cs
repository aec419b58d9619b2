/// <summary>A building with a menu, in which things are bought.</summary>
public abstract class Hut : Building
{
    /// <summary>Shown while something here can be bought.</summary>
    public SceneObject? affordablePrompt;

    protected abstract UIHutScreen? Menu { get; }

    /// <summary>Brings the signs at the hut up to date.</summary>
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

    /// <summary>Whether somebody can harvest a resource: a producer of it stands on an owned tile.</summary>
    protected static bool IsHarvested(ResourceManager.Type resource) => ResourceManager.GetData(resource) is { resourceUnlocked: true };

    private void OpenMenu()
    {
        if (Menu is { isVisible: false })
            ShowMenu();
    }

    private void CloseMenu()
    {
        // The menu may have gone on to another hut.
        if (Menu is { isVisible: true } menu && menu.building == this)
            menu.Hide();
    }
}
