/// <summary>A screen whose panel height fits its list, up to three rows; longer lists scroll.</summary>
public abstract class UIListScreen : UIBaseScreen
{
    private const int MaxVisibleRows = 3;
    private const float FrameHeight = 121;

    /// <summary>The panel that is resized to fit the list.</summary>
    public UiElement box = null!;

    public ScrollView scroll = null!;

    protected abstract float RowHeight { get; }

    public virtual void OnClickClose()
    {
        EnableButtons(false);
        Hide();
    }

    protected void Open(int rows)
    {
        Host.Current.Get<OpenScreens>().CloseMenusExcept(this);
        base.Show();
        EnableButtons();
        box.Height = (Math.Min(rows, MaxVisibleRows) * RowHeight) + FrameHeight;
        scroll.Normalized = Vector2.UnitY;
    }
}
