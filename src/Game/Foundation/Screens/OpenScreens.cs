/// <summary>
/// The screens that are open, the last one opened at the end. The back key presses the way out of the top one, and of no
/// other.
/// </summary>
public sealed class OpenScreens : IHostService
{
    private readonly List<UIBaseScreen> open = [];

    /// <summary>A copy of the list, so that screens may close while it is read.</summary>
    public List<UIBaseScreen> All => open.FindAll(static screen => screen.IsAlive());

    /// <summary>The screen that lies above all others.</summary>
    public UIBaseScreen? Top => TopExcept(null);

    /// <summary>Whether one of them keeps the player from playing meanwhile.</summary>
    public bool CoverGame => open.Exists(static screen => screen.IsAlive() && screen.coversGame);

    /// <summary>Whether the HUD should make room for one of them.</summary>
    public bool HideHud => open.Exists(static screen => screen.IsAlive() && screen.hidesHud);

    public bool Contains<T>()
        where T : UIBaseScreen => open.Exists(static screen => screen is T && screen.IsAlive());

    /// <summary>The screen that would lie above all others if one were not open.</summary>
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

    /// <summary>Makes room for something that needs the whole picture. Offers count as declined.</summary>
    public void CloseAll()
    {
        foreach (var screen in All.Where(static screen => !screen.NeedsAnswer))
            screen.Hide();
    }

    void IHostService.OnInput()
    {
        if (!Keys.WentDown(Key.Escape) || Top is not { } top)
            return;
        if (top.GetInParents<Canvas>()?.BackPressed ?? Keys.Back)
            top.backButton.OrNull()?.Click();
    }

    private static int OrderOf(UIBaseScreen screen) => screen.GetInParents<Canvas>()?.SortOrder ?? 0;
}
