using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// The root of an interface. On the screen it is 1080 units wide and 1920 high, or larger in one direction, whatever the
/// window's shape; places of its elements' transforms are pixels of the screen. In the world it hangs at its object's
/// place, and the object's scale tells how large a unit is; it is seen while a camera on the screen shows its layer.
/// </summary>
public sealed partial class Canvas : UiElement
{
    public const float DefaultReferenceDpi = 96;

    /// <summary>The room that every screen can count on, in units.</summary>
    public static readonly Vector2 ReferenceSize = new(1080, 1920);

    /// <summary>The order of the lowest view of the system; the game and the tester panel stay below it.</summary>
    public const int SystemViewOrder = 3000;

    /// <summary>Units per inch, for sizes that are given in millimetres.</summary>
    public float ReferenceDpi { get; set; } = DefaultReferenceDpi;

    public CanvasKind Kind
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Higher canvases are drawn above lower ones; world canvases lie below all on the screen.</summary>
    public int SortOrder { get; set; }

    /// <summary>Pixels a unit, for interfaces that scale by themselves; 0 to follow the window.</summary>
    public float FixedScale
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Keeps working while the game's <see cref="EventSystem"/> is switched off, as tools above the game do.</summary>
    public bool IsDocument { get; set; }

    /// <summary>While it is shown, the game and all lower canvases get neither the back key nor raw presses.</summary>
    public bool IsModal { get; set; }

    /// <summary>The back key went down in this step, and no modal canvas lay above this one.</summary>
    public bool BackPressed => Host.Current.Input.BackWentDown && Host.Current.Get<UiSystem>().IsAboveModals(this);

    /// <summary>
    /// Whether a canvas in the world turns to the camera, and lies above all that is seen there. Others keep their object's
    /// own turn, and whatever stands before them hides them.
    /// </summary>
    public bool FacesCamera { get; set; } = true;

    /// <summary>Where the canvas lies among the others: world below screen, then by order, then the later above.</summary>
    internal int Rank => Kind == CanvasKind.World ? int.MinValue / 2 + SortOrder : SortOrder;

    internal int Number { get; private set; }

    /// <summary>Brings sizes and places up to date, if anything changed.</summary>
    public void EnsureLayout()
    {
        if (Kind == CanvasKind.Screen)
            FitToScreen();
        if (IsStale)
            Resize(Room());
    }

    /// <summary>Makes it a view of the system, such as an ad: above the game and the tester panel, and usable there.</summary>
    /// <param name="order">Its place among those views.</param>
    /// <param name="modal">False for a view that leaves the rest of the screen in use.</param>
    public Canvas AsSystemView(int order, bool modal = true)
    {
        SortOrder = SystemViewOrder + order;
        IsDocument = true;
        IsModal = modal;
        return this;
    }

    /// <summary>Lays it above all others of its order.</summary>
    public void BringToFront() => Number = Host.Current.Get<UiSystem>().NextNumber();

    protected internal override void OnEnabled()
    {
        BringToFront();
        Host.Current.Get<UiSystem>().Add(this);
    }

    protected internal override void OnDisabled() => Host.Current.Get<UiSystem>().Remove(this);
}
