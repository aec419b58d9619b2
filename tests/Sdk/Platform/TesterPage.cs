using Driftrow.Engine.Ui;
using Norvella.TesterGUI;
using Norvella.TesterGUI.Elements;

namespace Driftrow.Tests.Sdk;

/// <summary>Shows one page through the panel's real factory, with every section open and small enough that all can be clicked.</summary>
public static class TesterPage
{
    public static IElementFactory Show(ITesterGUIFoldout page)
    {
        var column = UiBuilder.Scroll().Filling();
        UiBuilder.Make<Canvas>().With(static canvas => canvas.FixedScale = 0.2f).Put(column);
        var factory = new FoldoutFactory(page);
        column.Put(factory.Content);
        page.FillContent(factory);
        OpenAll();
        column.Every(0, OpenAll);
        return factory;

        void OpenAll() => column.GetAllInChildren<Foldout>(includeInactive: true).ForEach(static section => section.IsOpen = true);
    }
}
