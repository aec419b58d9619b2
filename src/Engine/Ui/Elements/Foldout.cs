/*
 * Shows a title button above a column that it opens and closes. Both parts are built on first use,
 * or at the latest in OnCreated. A click on the header flips the value, OnValueChanged switches
 * the column's object on or off to match, and the arrow reads IsOpen each time it draws.
 */
namespace Driftrow.Engine.Ui;

/// <summary>A collapsible section with a title. The value is true while it is open. Added children go into its collapsible part.</summary>
public sealed class Foldout : ValueElement<bool>
{
    private UiElement? inside;
    private Button? header;

    public Foldout() => Arrange = Arrangement.Column;

    public bool IsOpen
    {
        get => Value;
        set => Value = value;
    }

    public string Title
    {
        get => Header.Caption;
        set => Header.Caption = value;
    }

    /// <summary>The title row, which opens and closes the section.</summary>
    public Button Header => header ??= MakeHeader();

    public float ArrowSize
    {
        get => Header.GetInChildren<Arrow>(includeInactive: true)!.Side;
        set => Header.GetInChildren<Arrow>(includeInactive: true)!.Side = value;
    }

    public override UiElement Inside => inside ??= MakeInside();

    protected internal override void OnCreated() => _ = (Header, Inside);

    protected override void OnValueChanged() => Inside.Object.SetActive(Value);

    private Button MakeHeader()
    {
        // Attached to Transform directly: adding it as a normal child would go through Inside,
        // which itself asks for Header first.
        var created = new SceneObject("Header", Transform).Add<Button>();
        created.Transform.SiblingIndex = 0;
        created.ButtonLook = ButtonLook.Bare;
        created.Justify = Justify.Start;
        created.MinHeight = Style.LineHeight;
        created.Padding = (12, 0);
        created.Put(new SceneObject("Arrow").Add<Arrow>());
        created.Clicked.AddPersistent(() => Value = !Value);
        return created;
    }

    private UiElement MakeInside()
    {
        _ = Header;
        var created = new SceneObject("Inside", Transform).Add<UiElement>();
        created.Arrange = Arrangement.Column;
        created.Padding = (32, 0, 0, 0);
        // A foldout that starts closed has had no value change to hide the column, so the state is
        // applied here.
        created.Object.SetActive(Value);
        return created;
    }
}
