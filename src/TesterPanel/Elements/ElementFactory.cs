namespace Norvella.TesterGUI.Elements;

/// <summary>Creates the controls of a tester page, and wraps the container that they are added to.</summary>
public partial class ElementFactory : IElementFactory
{
    private readonly string? labelText;
    private UiElement? content;
    private UiElement? logTarget;
    private TesterGUIService? subscribedTo;

    /// <summary>Creates a factory with its own empty container, which survives hiding the panel.</summary>
    public ElementFactory() { }

    /// <param name="name">The tag of the lines that <see cref="LogResult"/> writes.</param>
    public ElementFactory(string name) => labelText = name;

    public ElementFactory(UiElement element, IElementFactory? parent)
    {
        content = element;
        ParentFactory = parent;
    }

    public UiElement Content
    {
        get => content ??= UiBuilder.Column();
        protected set => content = value;
    }

    public IElementFactory? ParentFactory { get; }

    /// <summary>Raised when the panel is hidden.</summary>
    public Action? Destroyed
    {
        get;
        set
        {
            field = value;
            // Subscribe only when a listener is set: pages create and discard many factories while they refresh.
            if (subscribedTo == null && (subscribedTo = TesterGUIService.Current) != null)
                subscribedTo.Hidden += OnHidden;
        }
    }

    public virtual string Text
    {
        get =>
            Content switch
            {
                Foldout foldout => foldout.Title,
                Button or Toggle => Content.Caption,
                _ => "",
            };
        set
        {
            if (!Content.IsAlive())
                return;
            if (Content is Foldout foldout)
                foldout.Title = value;
            else if (Content is Button or Toggle)
                Content.Caption = value;
        }
    }

    public Foldout? Foldout => Content as Foldout;

    public bool IsExpanded
    {
        get => Foldout is { IsOpen: true };
        set => Foldout?.IsOpen = value;
    }

    public bool IsBranchExpanded
    {
        get
        {
            for (IElementFactory? step = this; step != null; step = step.ParentFactory)
            {
                if (!step.IsExpanded)
                    return false;
            }

            return true;
        }
    }

    /// <summary>The factory of the page that this one belongs to, or null outside of pages.</summary>
    private ElementFactory? Page => logTarget != null ? this : (ParentFactory as ElementFactory)?.Page;

    public static implicit operator UiElement(ElementFactory factory) => factory.Content;

    public void Clear() => Content.Clear();

    public void Add(UiElement element)
    {
        // An asynchronous result may reach a page after the panel was hidden.
        if (Content.IsAlive())
            Content.Put(element);
        else
            Scenes.Destroy(element.Object);
    }

    public void Add(ElementFactory factory) => Add(factory.Content);

    public void LogResult(string message)
    {
        var page = Page;
        if (page?.logTarget.OrNull() is { } target)
            target.Put(GetLabel(message));
        EngineLog.Info($"[{(page ?? this).labelText}] {message}");
    }

    public IElementFactory GetSubFactory(string name) => GetFactory(GetSubFoldout(name));

    public IElementFactory GetFactory(UiElement element) => new ElementFactory(element, this);

    public IElementFactory GetRow(string name) => new RowFactory(name, this);

    /// <summary>Creates the collapsed section of a page, which also receives the lines of <see cref="LogResult"/>.</summary>
    public Foldout GetToolFoldout(string name)
    {
        var section = Controls.Foldout(name, UIStyles.toolbarFoldout);
        logTarget = section;
        return section;
    }

    private void OnHidden()
    {
        // Each show creates new page factories, so the old ones must unsubscribe.
        if (Page != null)
        {
            subscribedTo!.Hidden -= OnHidden;
            subscribedTo = null;
        }

        Guard.Raise(Destroyed);
    }
}
