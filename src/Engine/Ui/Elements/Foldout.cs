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

    protected override void OnValueTaken() => Inside.Object.SetActive(Value);

    private Button MakeHeader()
    {
        var made = new SceneObject("Header", Transform).Add<Button>();
        made.Transform.SiblingIndex = 0;
        made.ButtonLook = ButtonLook.Bare;
        made.Justify = Justify.Start;
        made.MinHeight = Style.LineHeight;
        made.Padding = (12, 0);
        made.Put(new SceneObject("Arrow").Add<Arrow>());
        made.Clicked.AddPersistent(() => Value = !Value);
        return made;
    }

    private UiElement MakeInside()
    {
        _ = Header;
        var made = new SceneObject("Inside", Transform).Add<UiElement>();
        made.Arrange = Arrangement.Column;
        made.Padding = (32, 0, 0, 0);
        made.Object.SetActive(Value);
        return made;
    }
}
