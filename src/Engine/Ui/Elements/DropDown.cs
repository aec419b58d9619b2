using System.Numerics;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Engine.Ui;

/// <summary>A field that opens a list of choices. The value is the index of the selected choice.</summary>
public sealed class DropDown : ValueElement<int>, IPointerListener
{
    private const float MaxVisibleEntries = 9.7f;

    private UiElement? fieldRow;
    private UiElement? list;
    private Vector2 positionWhenOpened;

    public DropDown()
    {
        CatchesPointer = true;
        Look = Style.Field;
        Arrange = Arrangement.Row;
        MinHeight = Style.FieldHeight;
        Padding = (24, 8);
    }

    public IReadOnlyList<string> Choices
    {
        get;
        set
        {
            field = value;
            Value = Value;
            OnValueChanged();
        }
    } = [];

    /// <summary>The text of the chosen entry.</summary>
    public string Choice => Value >= 0 && Value < Choices.Count ? Choices[Value] : "";

    /// <summary>The row with the chosen text and the arrow.</summary>
    public UiElement Field => fieldRow ??= Put(Row(Make<Label>("Choice").Growing(), Make<Arrow>())).Named("Field").Growing();

    public float ArrowSize
    {
        get => Field.GetInChildren<Arrow>(includeInactive: true)!.Side;
        set => Field.GetInChildren<Arrow>(includeInactive: true)!.Side = value;
    }

    public BoxLook ListLook { get; set; } = Style.FieldList;

    public Edges ListPadding { get; set; } = 8;

    public float EntryHeight { get; set; } = Style.LineHeight;

    /// <summary>Called to style each entry when the list opens. The flag is true for the selected entry.</summary>
    public Action<Button, bool>? StyleEntry { get; set; }

    public bool IsOpen => list.IsAlive();

    /// <summary>Opens the list on top of the canvas. A press outside the list closes it.</summary>
    public void Open()
    {
        if (IsOpen || Canvas is not { } canvas || !IsUsable)
            return;
        var maxHeight = EntryHeight * MaxVisibleEntries;
        var rows = Scroll(Choices.Select(CreateEntry).ToArray()).With(s => s.MaxHeight = maxHeight);
        var position = positionWhenOpened = PositionIn(canvas);
        var opensUpwards = position.Y < Math.Min(maxHeight, Choices.Count * EntryHeight) && position.Y < canvas.Size.Y / 2;
        var box = Column(rows).WithLook(ListLook).Padded(ListPadding).CatchingPointer().Wide(Size.X);
        list = canvas.Put(Stack(box).Named("Choices").Filling().CatchingPointer());
        box.Anchors = Anchors.BottomLeft;
        box.AnchorPivot = new(0, opensUpwards ? 0 : 1);
        box.Position = new(position.X - canvas.Padding.Left, position.Y - canvas.Padding.Bottom + (opensUpwards ? Size.Y : 0));
        list.Object.Add<PointerEvents>().Pressed.AddPersistent(_ => Close());
    }

    public void Close()
    {
        if (IsOpen)
            Scenes.Destroy(list!.Object);
        list = null;
    }

    protected internal override void OnCreated() => OnValueChanged();

    /// <summary>Closes the list if the field has moved, for example after the window was resized.</summary>
    protected internal override void OnFrame()
    {
        if (IsOpen && (Canvas is not { } canvas || Vector2.Distance(PositionIn(canvas), positionWhenOpened) > 1))
            Close();
    }

    protected internal override void OnDisabled() => Close();

    protected override int Coerce(int wanted) => Math.Max(0, Math.Min(wanted, Choices.Count - 1));

    protected override void OnValueChanged() => Field.Caption = Choice;

    void IPointerListener.OnPointerClick(PointerEvent pointer) => Open();

    /// <summary>Returns the field's lower left corner, relative to the canvas's.</summary>
    private Vector2 PositionIn(Canvas canvas) => canvas.PositionOf(this) - canvas.Area.Corner;

    private UiElement CreateEntry(string text, int index) =>
        Button(
                ButtonLook.Bare,
                () =>
                {
                    Close();
                    Value = index;
                },
                Text(text)
            )
            .Named(text)
            .Padded((16, 0))
            .With(b =>
            {
                b.Justify = Justify.Start;
                b.MinHeight = EntryHeight;
                StyleEntry?.Invoke(b, index == Value);
            });
}
