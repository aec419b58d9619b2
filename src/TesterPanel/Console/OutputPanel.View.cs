/*
 * Builds the console's elements on demand, carries them from one document to the next and redraws
 * the rows at most once per frame. GetViewElement returns the elements, and SetConsoleContainer
 * then names the element whose active state IsVisible controls. HandleLog and SetListView raise
 * flags, which OnUpdate turns into a redraw and, if needed, a scroll. DetachFromDocument parks the
 * elements when a document hides, and DestroyElements removes them at Teardown.
 */
using System.Numerics;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Norvella.TesterGUI;

// The console's elements: a bar above the list of rows. They are created at the first show and reused in each document.
public sealed partial class OutputPanel
{
    private const float BarHeight = 40;
    private const float BarMargin = 2;
    private const float ButtonWidth = 50;
    private const int ToggleSyncMs = 100;

    private static readonly Color frameColor = new(7, 0, 0, 7);

    private readonly ConsoleLineHandler lineHandler;
    private UiElement? content;
    private VirtualList? listView;
    private UiElement? container;

    /// <summary>An inactive object that holds the elements while the panel is hidden.</summary>
    private SceneObject? hiddenParent;

    private bool isVisible = true;
    /// <summary>
    /// Set by Refresh and by live messages, and cleared in OnUpdate, so a burst of messages costs a
    /// single redraw.
    /// </summary>
    private bool refreshRequested;
    /// <summary>
    /// Set by HandleLog while autoScroll is on, even when a file is being replayed.
    /// </summary>
    private bool scrollNeeded;

    public ConsoleLineHandlerConfiguration lineConfig { get; }

    /// <summary>The console's page; null when the configuration hides it.</summary>
    public ConsoleFoldout? consoleFoldout { get; set; }

    public bool autoScroll { get; set; } = true;

    /// <summary>
    /// Without a container the getter returns true whatever was set last, and the setter only
    /// stores the value for OnUpdate.
    /// </summary>
    public bool IsVisible
    {
        get => container == null || container.Object.ActiveSelf;
        set
        {
            isVisible = value;
            container?.Object.SetActive(value);
        }
    }

    public UiElement GetViewElement() => content = content.OrNull() ?? BuildElements();

    public void SetConsoleContainer(UiElement element) => container = element;

    /// <summary>
    /// Overwrites the value that IsVisible stored but leaves the container's active state alone,
    /// which is why OnUpdate also checks the list itself.
    /// </summary>
    public void OnVisibilityChanged(bool visible) => isVisible = visible;

    /// <summary>
    /// Works before the elements exist, because Refresh only sets a flag. The constructor relies on
    /// that.
    /// </summary>
    public void SetListView(MessageList messages)
    {
        lineHandler.SetBuffer(messages);
        Refresh();
    }

    /// <summary>Requests a redraw of the rows in the next frame.</summary>
    public void Refresh() => refreshRequested = true;

    /// <summary>Redraws the visible rows immediately.</summary>
    public void RefreshItems()
    {
        if (listView is { IsActiveAndEnabled: true })
            listView.Refresh();
    }

    public void OnUpdate()
    {
        // Returning before the flags are cleared keeps a request pending until the list is active
        // again.
        if (!isVisible || listView is not { IsActiveAndEnabled: true })
            return;
        // During a replay, live messages set scrollNeeded but not refreshRequested, so they don't
        // pull the view away from the file's lines.
        var scrolls = scrollNeeded && autoScroll && refreshRequested;
        if (refreshRequested)
            listView.Invalidate();
        // Rows are indexed from 0, so with 120 rows this scrolls to row 119.
        if (scrolls)
            listView.ScrollTo(lineHandler.Count - 1);
        scrollNeeded = false;
        refreshRequested = false;
    }

    /// <summary>Frames the list in red, to show that a filter hides messages.</summary>
    public void SetFrameVisible(bool visible)
    {
        if (!listView.IsAlive())
            return;
        listView.Look = new BoxLook { BorderColor = frameColor, BorderWidth = visible ? 2 : 0 };
        listView.Margin = (0, 2, 0, 0);
    }

    /// <summary>Creates a toggle for <see cref="autoScroll"/>. The bar and the page each have one, and they stay in sync.</summary>
    internal Toggle MakeAutoScrollToggle(IElementFactory elementFactory, string caption)
    {
        var toggle = elementFactory.GetToggle(caption, autoScroll, isOn => autoScroll = isOn);
        toggle.Every(ToggleSyncMs, () => toggle.SetSilently(autoScroll));
        return toggle;
    }

    private UiElement BuildElements()
    {
        hiddenParent = new SceneObject("TesterGUI Console");
        hiddenParent.SetActive(false);
        Scenes.KeepAcrossScenes(hiddenParent);
        // DestroyElements must remove this handler again, or a rebuilt console would be detached
        // twice.
        TesterGUIDocumentHandler.Instance.DocumentHiding += DetachFromDocument;

        listView = Make<VirtualList>("Console rows").High(0).Growing().WithClass(UIStyles.outputPanel);
        listView.MakeRow = lineHandler.MakeItem;
        listView.BindRow = lineHandler.BindItem;
        // The count is read through the handler on each call, so SetListView can swap the messages
        // without binding the list again.
        listView.CountSource = () => lineHandler.Count;
        return Column(BuildBar(), listView).Named("Console content").High(0).Growing();
    }

    private UiElement BuildBar()
    {
        var bar = Stack().Named("Console bar").High(BarHeight).With(static element => element.Clips = true);
        if (config.DisplayConfiguration.showAutoScrollOnMain)
        {
            // The right margin below is (2 + 50) * 2 * 0.9 = 93.6, so it follows the width of the
            // two buttons.
            var toggle = bar.Put(MakeAutoScrollToggle(factory, "Auto Scroll")).At(Anchors.Right).Wide(180).SetOpacity(0.7f);
            toggle
                .WithMargin((0, BarMargin, (BarMargin + ButtonWidth) * 2 * 0.9f, 0))
                .Padded(2)
                .WithLook(new BoxLook { Fill = new Color(0, 0, 0, 0.4f) });
            toggle.Transform.LocalScale = new Vector3(0.7f, 0.7f, 1);
        }

        // Measured from the right edge, Clear covers 2 to 52 and More covers 54 to 104, which
        // leaves a gap of 2.
        return bar.WithChildren(BarButton("More", ToggleConsolePage, ButtonWidth + (2 * BarMargin)), BarButton("Clear", Clear, BarMargin));
    }

    private Button BarButton(string text, Action clicked, float fromRight) =>
        factory
            .GetButton(text, clicked)
            .WithClass(UIStyles.valueCopyClass)
            .At(Anchors.Right)
            .Sized(ButtonWidth, Theme.LineHeight)
            .WithMargin((0, 0, fromRight, 0));

    private void ToggleConsolePage()
    {
        if (consoleFoldout?.foldout.OrNull() is not { } section)
        {
            Log.Error("[TesterGUI:GetConsoleTop] Console Foldout not enabled? Exception The panel has no console page.");
            return;
        }

        section.IsOpen = !section.IsOpen;
        section.GetInParents<ScrollView>()?.ScrollIntoView(section);
        // The list exists here, because BuildElements assigns it before it builds the bar with
        // this button.
        listView!.ScrollTo(0);
    }

    /// <summary>
    /// Moves the elements out of the document that is hiding, so that GetViewElement can hand the
    /// same ones to the next document.
    /// </summary>
    private void DetachFromDocument()
    {
        container = null;
        if (content.IsAlive())
            content.Transform.SetParent(hiddenParent!.Transform, keepWorld: false);
    }

    private void DestroyElements()
    {
        // Nothing was built, or it was destroyed already, so a repeated Teardown does nothing
        // here.
        if (hiddenParent == null)
            return;
        TesterGUIDocumentHandler.Instance.DocumentHiding -= DetachFromDocument;
        Scenes.Destroy(content?.Object);
        Scenes.Destroy(hiddenParent);
        content = null;
        listView = null;
        hiddenParent = null;
    }
}
