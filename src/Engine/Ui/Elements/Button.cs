namespace Driftrow.Engine.Ui;

/// <summary>A push button. Its face and content move down while it is pressed.</summary>
public partial class Button : UiElement, IPointerListener
{
    public Button()
    {
        CatchesPointer = true;
        Arrange = Arrangement.Row;
        Justify = Justify.Center;
        Gap = Style.SmallGap;
        MinHeight = Style.ButtonHeight;
        // The extra bottom padding centres the content on the face, above the lip.
        Padding = (30, 8, 30, 8 + ButtonLook.LipHeight);
    }

    public ButtonLook ButtonLook { get; set; } = Style.Green;

    /// <summary>Raised by a click while the button is usable.</summary>
    public EventList Clicked { get; } = new();

    /// <summary>Whether its clicks are left out of <see cref="UiSystem.ButtonClicked"/>, and so make no sound.</summary>
    public bool IsSilent { get; set; }

    /// <summary>Whether the pointer is holding the button down.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Raises the click events, if the button is usable.</summary>
    public void Click()
    {
        if (!IsActiveAndEnabled || !IsUsable)
            return;
        if (!IsSilent)
            Guard.Raise(Host.Current.Get<UiSystem>().ButtonClicked, this);
        Clicked.Invoke();
    }
}
