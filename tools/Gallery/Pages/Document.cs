/*
 * Builds a full-window page in two columns: foldouts with text samples and input widgets on the
 * left, a virtual log list on the right. Build defines the row style, creates the canvas and joins
 * the columns. Values receives that canvas because its slider rescales the whole page, while the
 * other sections depend on nothing but the shared text look.
 */
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Gallery.Pages;

/// <summary>Demonstrates the widgets of the tester tools: columns that share the window, foldouts and a long virtual list.</summary>
public static class Document
{
    private const string Line = "log-line";

    private static readonly TextLook small = new() { Size = 26, Weight = FontWeight.Medium };

    public static void Build()
    {
        // The log rows refer to this class by name, so it is defined before the list is created.
        StyleClasses.Define(Line, static element => element.Padding = (12, 4));
        var page = Make<Canvas>("Document")
            .With(static c =>
            {
                c.IsDocument = true;
                c.Arrange = Arrangement.Row;
            });
        page.WithLook(new BoxLook { Fill = Color.Hex(0x24313A) });
        // The tools take 55 percent of the width and the log grows into the remaining 45.
        // Stretching makes both as tall as the row.
        var tools = Scroll(Texts(), Values(page)).Wide(Length.Percent(55)).With(static s => s.AlignSelf = Align.Stretch).Padded(16);
        page.WithChildren(tools, Log().Growing().With(static l => l.AlignSelf = Align.Stretch));
    }

    private static Foldout Section(string title, params ReadOnlySpan<UiElement?> content)
    {
        var section = Make<Foldout>()
            .With(f =>
            {
                f.Title = title;
                f.IsOpen = true;
            })
            .WithChildren(content);
        // The caption is looked up by name inside the header, so Foldout must keep a label called
        // Caption. The with expression makes a copy, which leaves the shared look at size 26.
        section.Header.Find<Label>("Caption")!.TextLook = small with { Size = 34 };
        section.Inside.Gap = 14;
        return section;
    }

    /// <summary>
    /// The samples nest one colour inside another and leave bold, italic and indent tags open, so
    /// they show how the markup parser treats such input.
    /// </summary>
    private static Foldout Texts() =>
        Section(
            "Text",
            Text(
                "<color=#FFDC31>Colour <color=#FF7020>within</color> colour</color>, <size=36>size</size>, <i>italics</i>, <b>bold",
                small
            ),
            Text(
                "<indent=0%>- <indent=6%>Points of a list that go on below where they began\n <br>"
                    + "<indent=0%>- <indent=6%>Another point <i>that was never closed",
                small
            ),
            Text("Gradient", Style.Title with { Color = Color.Hex(0xFFE98A), BottomColor = Color.Hex(0xFF7A3D) }),
            Text("Outline, shadow", Style.OnColor),
            Text("", small)
                .With(static t => t.Object.Add<Typewriter>(static w => w.LettersPerSecond = 12).Write("Written letter by letter"))
        );

    private static Foldout Values(Canvas page) =>
        Section(
            "Values",
            Make<Toggle>("Line numbers").WithChildren(Text("Line numbers", small).Growing()),
            Make<Slider>("Scale")
                .WithChildren(Text("Scale", small), Text("", small).Out(out var scale))
                .With(s =>
                {
                    (s.Low, s.High) = (0.3f, 2);
                    // The order matters: range first, then the handler, then the value. The scale
                    // label starts empty and is written in this handler alone, so a change raised
                    // by the assignment of 0.5 below reaches both the page and the label.
                    s.Changed.Add(value =>
                    {
                        page.FixedScale = value;
                        scale.Text = $"{value:0.00}";
                    });
                    s.Value = 0.5f;
                }),
            Make<TextField>("Filter").With(static f => f.Placeholder = "Filter"),
            Make<DropDown>("Level").With(static d => d.Choices = ["Everything", "Warnings", "Errors"]),
            Make<ProgressBar>().With(static b => b.Value = 0.3f),
            Make<ProgressBar>()
                .With(static b =>
                {
                    // Has the same value as the bar above, so that the two fill directions can be
                    // compared.
                    b.Value = 0.3f;
                    b.IsReversed = true;
                }),
            Row(
                    Button(Style.Red, null, Text("No", Style.On(Style.Red))).EqualWidth(),
                    Button(Style.Green, null, Text("Yes", Style.On(Style.Green))).EqualWidth()
                )
                .Spaced(12)
        );

    private static VirtualList Log() =>
        Make<VirtualList>("Log")
            .With(static list =>
            {
                list.Look = new BoxLook { Fill = Color.Hex(0x141C22) };
                // Rows are created blank and without an index; BindRow gives them their content.
                list.MakeRow = static () => Text("", small).With(static row => row.AddClass(Line));
                // Sets the complete text from the index, so nothing remains of an entry that the
                // row may have shown before. Indexes 0, 4, 8 and so on get the long message, which
                // mixes row heights in the list.
                list.BindRow = static (row, index) =>
                    ((Label)row).Text =
                        $"<color=#6FD8E6>{index}</color> " + (index % 4 == 0 ? "A message that needs more than one line" : "A message");
                // Set last, when the list already knows how to make and bind its rows.
                list.Count = 3000;
            });
}
