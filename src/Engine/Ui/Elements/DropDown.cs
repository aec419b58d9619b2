using System.Numerics;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Engine.Ui;

/// <summary>One of several choices, picked from a list that opens below. The value is the place in the list.</summary>
public sealed class DropDown : ValueElement<int>, IPointerListener
{
    private const float LongestList = 700;

    private Label? shown;
    private UiElement? list;
    private Vector2 listPlace;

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
            OnValueTaken();
        }
    } = [];

    /// <summary>The text of the chosen entry.</summary>
    public string Choice => Value >= 0 && Value < Choices.Count ? Choices[Value] : "";

    public bool IsOpen => list.IsAlive();

    /// <summary>Opens the list above everything else; a press beside it closes it.</summary>
    public void Open()
    {
        if (IsOpen || Canvas is not { } canvas || !IsUsable) return;
        var rows = Scroll(Choices.Select(Entry).ToArray()).With(s => s.MaxHeight = LongestList);
        var place = listPlace = PlaceIn(canvas);
        var goesUp = place.Y < Math.Min(LongestList, Choices.Count * Style.LineHeight) && place.Y < canvas.Size.Y / 2;
        var box = Column(rows).WithLook(Style.FieldList).Padded(8).CatchingPointer().Wide(Size.X);
        list = canvas.Put(Stack(box).Named("Choices").Filling().CatchingPointer());
        box.Anchors = Anchors.BottomLeft;
        box.AnchorPivot = new(0, goesUp ? 0 : 1);
        box.Position = new(place.X, place.Y + (goesUp ? Size.Y : 0));
        list.Object.Add<PointerEvents>().Pressed.AddPersistent(_ => Close());
    }

    public void Close()
    {
        if (IsOpen) Scenes.Destroy(list!.Object);
        list = null;
    }

    protected internal override void OnCreated() => OnValueTaken();

    /// <summary>A list that no longer hangs below its field, as after a change of the window, is closed.</summary>
    protected internal override void OnFrame()
    {
        if (IsOpen && (Canvas is not { } canvas || Vector2.Distance(PlaceIn(canvas), listPlace) > 1)) Close();
    }

    protected internal override void OnDisabled() => Close();

    protected override int Admit(int wanted) => Math.Max(0, Math.Min(wanted, Choices.Count - 1));

    protected override void OnValueTaken()
    {
        if (shown == null)
        {
            shown = Put(new SceneObject("Choice").Add<Label>()).Growing();
            Put(new SceneObject("Arrow").Add<Arrow>());
        }

        shown.Text = Choice;
    }

    void IPointerListener.OnPointerClick(PointerEvent pointer) => Open();

    /// <summary>The lower left corner, from that of the canvas.</summary>
    private Vector2 PlaceIn(Canvas canvas) => canvas.PlaceOf(this) - canvas.Area.Corner;

    private UiElement Entry(string text, int index) =>
        Button(ButtonLook.Bare, () =>
        {
            Close();
            Value = index;
        }, Text(text)).Named(text).Padded((16, 0)).With(b =>
        {
            b.Justify = Justify.Start;
            b.MinHeight = Style.LineHeight;
        });
}
