/*
 * Fills the tool column with one foldout per page and reopens the page that was opened last.
 * BindPages needs the tools and service fields to be set; it calls AddPage for each page, which
 * wires the foldout and decides when CallFillContent runs. That is either at once or at the first
 * opening, depending on the configuration.
 */
namespace Norvella.TesterGUI;

public sealed partial class DocumentBinding
{
    /// <summary>The name of the preference that stores the last opened page.</summary>
    public const string LastPageKey = "FoldoutPref";

    private const string FillTag = "[TesterGUI:FillContent]";
    private const int SlowFillMs = 5;
    private const int VerySlowFillMs = 750;

    /// <summary>Builds a page's content. If that throws, the page shows the exception instead.</summary>
    private static void CallFillContent(ITesterGUIFoldout page, IElementFactory factory)
    {
        try
        {
            var time = new TimeTracker();
            page.FillContent(factory);
            // The larger limit is tested first: 751 ms gives the warning, 6 ms the plain entry and
            // 5 ms nothing.
            if (time.Millis > VerySlowFillMs)
                EngineLog.Info($"{FillTag} Warning : Foldout '{page.Name}' took {time} to populate");
            else if (time.Millis > SlowFillMs)
                Log.InfoFormat("{0} Foldout '{1}' took {2} to populate", FillTag, page.Name, time);
        }
        catch (Exception error)
        {
            factory.AddLabel("Exception when filling content:");
            factory.AddLabel(error.Message).Color = UIStyles.exceptionColor;
            factory.AddCopiableValue("Stack Trace", error.StackTrace);
            Log.InfoFormat("{0} Exception while getting foldout content for {1}: {2}", FillTag, page, error);
        }
    }

    private void BindPages()
    {
        tools.Clear();
        var lastOpened = new StringParam(LastPageKey, "");
        foreach (var page in service.toolFoldouts?.OfType<ITesterGUIFoldout>() ?? [])
        {
            var section = AddPage(page, lastOpened);
            if (page.Name != lastOpened.Value)
                continue;
            // AddPage has attached its Changed handler by now, so an opening that raises it also
            // fills a page that waits for its first opening.
            section.IsOpen = true;
            section.After(0, () => section.GetInParents<ScrollView>()?.ScrollIntoView(section));
        }
    }

    private Foldout AddPage(ITesterGUIFoldout page, StringParam lastOpened)
    {
        var factory = new FoldoutFactory(page);
        var section = tools.Put(factory.Foldout!);
        var isFilled = service.ConfigNode.GeneralConfiguration.fillContentMoment == FillContentMoment.OnTesterGUIOpened;
        section.Changed.AddPersistent(isOpen =>
        {
            if (!isOpen)
                return;
            // Closing a page doesn't reset this, so the page opened last comes back even if it was
            // closed since.
            lastOpened.Value = page.Name;
            if (isFilled)
                return;
            // Set before the fill, so a page whose fill throws isn't filled again at the next
            // opening.
            isFilled = true;
            CallFillContent(page, factory);
        });

        if (page is ConsoleFoldout consolePage)
        {
            consolePage.foldout = section;
            service.console.consoleFoldout = consolePage;
        }
        if (isFilled)
            CallFillContent(page, factory);
        return section;
    }
}
