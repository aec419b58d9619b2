namespace Driftrow.Engine.Ui;

/// <summary>
/// The base class of all UI elements. A plain instance is a container that lays out its children. Deactivating an element's object removes
/// it from the layout.
/// </summary>
public partial class UiElement : Component
{
    private List<string>? classes;

    /// <summary>The background behind the content.</summary>
    public BoxLook Look { get; set; } = BoxLook.None;

    /// <summary>Opacity of the element with everything inside it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether the element and everything inside it can be used; see <see cref="IsUsable"/>.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>A factor on <see cref="Alpha"/> while the element is not <see cref="Interactable"/>.</summary>
    public float LockedAlpha { get; set; } = 1;

    /// <summary>Whether the element is a pointer target, which blocks presses from reaching anything behind it.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Whether content is hidden on the border and beyond it.</summary>
    public bool Clips { get; set; }

    /// <summary>Whether the element and all its ancestors are <see cref="Interactable"/>.</summary>
    public bool IsUsable
    {
        get
        {
            for (var step = this; step != null; step = step.ParentElement)
            {
                if (!step.Interactable)
                    return false;
            }

            return true;
        }
    }

    public UiElement? ParentElement => Transform.Parent?.Object.Get<UiElement>();

    /// <summary>The canvas that shows the element, or null while it belongs to none.</summary>
    public Canvas? Canvas => GetInParents<Canvas>();

    /// <summary>The text of the first descendant label, such as a button's caption. Setting it adds a label if there is none.</summary>
    public string Caption
    {
        get => Object.GetInChildren<Label>(includeInactive: true)?.Text ?? "";
        set => (Object.GetInChildren<Label>(includeInactive: true) ?? Put(new SceneObject("Caption").Add<Label>())).Text = value;
    }

    /// <summary>The parent of added children: the element itself, or the content of a scroll view or foldout.</summary>
    public virtual UiElement Inside => this;

    /// <summary>Whether the descendants are greyed out, as on a non-interactable button.</summary>
    protected internal virtual bool GreysOutChildren => false;

    /// <summary>The area that is hit-tested, in local space.</summary>
    protected internal virtual UiRect HitArea => Area;

    /// <summary>Whether a <see cref="SortingOverride"/> draws and hit-tests the element, instead of its parent.</summary>
    internal bool HasSortingOverride { get; set; }

    /// <summary>The range of draw items that the element last produced, used for interpolation.</summary>
    internal DrawItemRange LastDrawRange { get; set; }

    /// <summary>Adds an element as the last child of <see cref="Inside"/>, and returns it.</summary>
    public T Put<T>(T child)
        where T : UiElement
    {
        child.Transform.SetParent(Inside.Transform, keepWorld: false);
        return child;
    }

    /// <summary>Destroys all children of <see cref="Inside"/>.</summary>
    public void Clear()
    {
        foreach (var child in Inside.Transform.Children.ToArray())
            Scenes.Destroy(child.Object);
    }

    /// <summary>Returns the first descendant with a name, including inactive ones.</summary>
    public T? Find<T>(string name)
        where T : UiElement => Object.GetAllInChildren<T>(includeInactive: true).Find(e => e.Object.Name == name);

    public bool HasClass(string name) => classes?.Contains(name) == true;

    /// <summary>Adds a style class and applies its rule immediately. Properties set afterwards override the rule.</summary>
    public void AddClass(string name)
    {
        if (HasClass(name))
            return;
        (classes ??= []).Add(name);
        StyleClasses.Apply(name, this);
    }

    /// <summary>Removes a style class and applies the rules of the remaining ones again.</summary>
    public void RemoveClass(string name)
    {
        if (classes?.Remove(name) != true)
            return;
        foreach (var remaining in classes)
            StyleClasses.Apply(remaining, this);
    }

    /// <summary>Runs an action at the next UI update, then repeatedly in real time while the element is shown.</summary>
    /// <param name="milliseconds">Time between two runs; 0 for every update.</param>
    public UiTask Every(double milliseconds, Action action) =>
        Host.Current.Get<UiSystem>().Tasks.Add(new UiTask(this, action, milliseconds / 1000));

    /// <summary>Runs an action once after a real-time delay, as soon as the element is shown.</summary>
    public UiTask After(double milliseconds, Action action)
    {
        UiTask? task = null;
        task = new UiTask(
            this,
            () =>
            {
                task!.Stop();
                action();
            },
            milliseconds / 1000,
            delay: milliseconds / 1000
        );
        return Host.Current.Get<UiSystem>().Tasks.Add(task);
    }

    /// <summary>Draws the element's own content, above its background and below its children.</summary>
    protected internal virtual void Draw(UiPainter painter) { }
}
