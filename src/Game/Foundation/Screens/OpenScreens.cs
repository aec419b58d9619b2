using Driftrow.Widgets;

/// <summary>
/// Tracks the open screens in the order they were opened. The back key closes the open drawer, or else clicks the back button of the top
/// screen only.
/// </summary>
public sealed class OpenScreens : IHostService
{
    private readonly List<UIBaseScreen> open = [];

    /// <summary>The HUD's drawer while it is open.</summary>
    public Drawer? OpenDrawer { get; set; }

    /// <summary>A copy of the list, so that screens may close while it is read.</summary>
    public List<UIBaseScreen> All => open.FindAll(static screen => screen.IsAlive());

    /// <summary>The topmost open screen.</summary>
    public UIBaseScreen? Top => TopExcept(null);

    /// <summary>Whether any open screen blocks gameplay.</summary>
    public bool AnyCoversGame => open.Exists(static screen => screen.IsAlive() && screen.coversGame);

    /// <summary>Whether any open screen hides the HUD.</summary>
    public bool AnyHidesHud => open.Exists(static screen => screen.IsAlive() && screen.hidesHud);

    public bool Contains<T>()
        where T : UIBaseScreen => open.Exists(static screen => screen is T && screen.IsAlive());

    /// <summary>The topmost open screen other than the given one.</summary>
    public UIBaseScreen? TopExcept(UIBaseScreen? ignored)
    {
        open.RemoveAll(static screen => !screen.IsAlive());
        UIBaseScreen? top = null;
        foreach (var screen in open)
        {
            if (screen != ignored && (top == null || OrderOf(screen) >= OrderOf(top)))
                top = screen;
        }

        return top;
    }

    public void Add(UIBaseScreen screen)
    {
        open.Remove(screen);
        open.Add(screen);
    }

    public void Remove(UIBaseScreen screen) => open.Remove(screen);

    /// <summary>Closes all screens that don't require an answer. Open offers count as declined.</summary>
    public void CloseAll()
    {
        foreach (var screen in All.Where(static screen => !screen.NeedsAnswer))
            screen.Hide();
    }

    /// <summary>
    /// Closes the menus beside which the player can keep walking, so that none lies under the screen that opens now. Open offers count as
    /// declined.
    /// </summary>
    public void CloseMenusExcept(UIBaseScreen opening)
    {
        foreach (var screen in All.Where(screen => screen != opening && !screen.coversGame && !screen.NeedsAnswer))
            screen.Hide();
    }

    void IHostService.OnInput()
    {
        if (Keys.Back && OpenDrawer != null)
        {
            OpenDrawer = null;
            return;
        }

        if (!Keys.WentDown(Key.Escape) || Top is not { } top)
            return;
        if (top.GetInParents<Canvas>()?.BackPressed ?? Keys.Back)
            top.backButton.OrNull()?.Click();
    }

    private static int OrderOf(UIBaseScreen screen) => screen.GetInParents<Canvas>()?.SortOrder ?? 0;
}
