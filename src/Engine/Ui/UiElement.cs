namespace Driftrow.Engine.Ui;

/// <summary>
/// A box of the interface. Every button, label or picture is one; a plain one groups and arranges others. Switching its
/// object off takes it out of the layout.
/// </summary>
public partial class UiElement : Component
{
    /// <summary>The plate behind the content.</summary>
    public BoxLook Look { get; set; } = BoxLook.None;

    /// <summary>Opacity of the element with everything inside it.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether what is inside loses its colours, as on a locked button.</summary>
    protected internal virtual bool GreysInside => false;

    /// <summary>Whether the element and everything inside it can be used; see <see cref="IsUsable"/>.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>A factor on <see cref="Alpha"/> while the element is not <see cref="Interactable"/>.</summary>
    public float LockedAlpha { get; set; } = 1;

    /// <summary>Whether a press ends here instead of reaching what lies behind.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Where presses are caught, in the element's own space.</summary>
    protected internal virtual UiRect CatchArea => Area;

    /// <summary>Whether content beyond the edges is hidden.</summary>
    public bool Clips { get; set; }

    /// <summary>Whether neither the element nor anything around it is locked.</summary>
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

    /// <summary>What is written on a button, or beside a switch: the text of the first label inside, added when there is none.</summary>
    public string Caption
    {
        get => Object.GetInChildren<Label>(includeInactive: true)?.Text ?? "";
        set => (Object.GetInChildren<Label>(includeInactive: true) ?? Put(new SceneObject("Caption").Add<Label>())).Text = value;
    }

    /// <summary>What takes the children that are put in: the element itself, or the content of a scroll view or foldout.</summary>
    public virtual UiElement Inside => this;

    /// <summary>Moves an element to the end of the ones inside.</summary>
    public T Put<T>(T child)
        where T : UiElement
    {
        child.Transform.SetParent(Inside.Transform, keepWorld: false);
        return child;
    }

    /// <summary>Destroys all that was put in.</summary>
    public void Clear()
    {
        foreach (var child in Inside.Transform.Children.ToArray())
            Scenes.Destroy(child.Object);
    }

    /// <summary>The first element inside, at any depth, with a name; inactive ones included.</summary>
    public T? Find<T>(string name)
        where T : UiElement => Object.GetAllInChildren<T>(includeInactive: true).Find(e => e.Object.Name == name);

    /// <summary>Whether a <see cref="SortingOverride"/> draws and hit-tests the element, instead of its parent.</summary>
    internal bool IsSortedApart { get; set; }

    /// <summary>Where the painter holds what the element showed last.</summary>
    internal DrawItemIndex ShownAt { get; set; }

    /// <summary>Hands over what the element shows above its plate and below its children.</summary>
    protected internal virtual void Draw(UiPainter painter) { }
}
