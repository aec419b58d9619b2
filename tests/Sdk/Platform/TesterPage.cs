using System.Reflection;
using Driftrow.Engine.Ui;
using Norvella.TesterGUI;

namespace Driftrow.Tests.Sdk;

/// <summary>A bare tester panel for one page: everything stands open in a column, as real elements.</summary>
public class TesterPage : DispatchProxy
{
    private UiElement content = null!;

    public static TesterPage Show(ITesterGUIFoldout page)
    {
        var canvas = UiBuilder.Make<Canvas>();
        var factory = Over(canvas.Put(UiBuilder.Column().Filling()));
        page.FillContent(factory);
        return (TesterPage)(object)factory;
    }

    private static IElementFactory Over(UiElement content)
    {
        var factory = Create<IElementFactory, TesterPage>();
        ((TesterPage)(object)factory).content = content;
        return factory;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        var text = arguments is [string first, ..] ? first : "";
        switch (method!.Name)
        {
            case "get_Content":
                return content;
            case "set_Text":
                content.Caption = text;
                return null;
            case nameof(IElementFactory.Add):
                return content.Put((UiElement)arguments![0]!);
            case nameof(IElementFactory.Clear):
                content.Clear();
                return null;
            case nameof(IElementFactory.GetLabel):
                return UiBuilder.Text(text);
            case nameof(IElementFactory.GetButton):
                return UiBuilder.Button(Style.Blue, (Action)arguments![1]!, UiBuilder.Text(text));
            case nameof(IElementFactory.GetToggle):
                return MakeToggle(text, arguments!.OfType<bool>().Single(), arguments!.OfType<Action<bool>>().Single());
            case nameof(IElementFactory.GetCopiableValue) or nameof(IElementFactory.GetValueLabel):
                return UiBuilder.Text($"{text}: {arguments![1]}");
            case nameof(IElementFactory.GetSubFactory):
                return Over(UiBuilder.Column(UiBuilder.Text(text)));
            case nameof(IElementFactory.GetRow):
                return Over(UiBuilder.Row(UiBuilder.Text(text)));
            case nameof(IElementFactory.GetRoundedBox):
                return UiBuilder.Column();
            case nameof(IElementFactory.GetLogFoldout):
                return new TesterLog();
            case "get_" + nameof(IElementFactory.IsBranchExpanded):
                return true;
            default:
                return null;
        }
    }

    private static Toggle MakeToggle(string text, bool isOn, Action<bool> changed)
    {
        var toggle = UiBuilder.Make<Toggle>(text).WithChildren(UiBuilder.Text(text));
        toggle.IsOn = isOn;
        toggle.Changed.AddPersistent(changed);
        return toggle;
    }
}
