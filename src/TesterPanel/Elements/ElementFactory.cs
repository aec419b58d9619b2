/*
 * Builds the labels, buttons, sliders and other controls of a page, and adds them to a container
 * that is created on first use. The Get methods return an element without adding it; Add puts it
 * into the container. Factories form a chain through ParentFactory: LogResult climbs it to find
 * the page that shows the message, and IsBranchExpanded climbs it to learn whether each enclosing
 * section is open. Controls with a value get that value first and their callback afterwards,
 * through Listen. Setting Destroyed subscribes to the panel service's Hidden event, and page
 * factories drop that subscription when it fires.
 */
namespace Norvella.TesterGUI.Elements;

/// <summary>Creates the controls of a tester page, and wraps the container that they are added to.</summary>
public class ElementFactory : IElementFactory
{
    private const float UnselectedOpacity = 0.4f;

    private readonly string? labelText;
    private UiElement? content;
    /// <summary>
    /// Set only by GetToolFoldout. A non-null value marks this factory as a page and ends the climb
    /// in Page.
    /// </summary>
    private UiElement? logTarget;
    /// <summary>
    /// The service whose Hidden event calls OnHidden, or null while unsubscribed. It keeps repeated
    /// writes to Destroyed from subscribing twice.
    /// </summary>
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
        // A factory that is given its element before the first read builds no spare column.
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
            // A destroyed element is left alone. Elements other than foldouts, buttons and toggles
            // ignore the value, and the getter returns an empty string for them.
            if (!Content.IsAlive())
                return;
            if (Content is Foldout foldout)
                foldout.Title = value;
            else if (Content is Button or Toggle)
                Content.Caption = value;
        }
    }

    public Foldout? Foldout => Content as Foldout;

    /// <summary>
    /// False when the content is no foldout, and setting it then does nothing.
    /// </summary>
    public bool IsExpanded
    {
        get => Foldout is { IsOpen: true };
        set => Foldout?.IsOpen = value;
    }

    public bool IsBranchExpanded
    {
        // Climbs from this factory to the root and stops at the first closed step, so an open log
        // in a closed page gives false. A step whose content is no foldout, such as a row, counts
        // as closed too.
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

    /// <summary>
    /// An element that comes too late is destroyed, because it would otherwise stay behind without
    /// a parent.
    /// </summary>
    public void Add(UiElement element)
    {
        // An asynchronous result may reach a page after the panel was hidden.
        if (Content.IsAlive())
            Content.Put(element);
        else
            Scenes.Destroy(element.Object);
    }

    /// <summary>
    /// Reading Content creates the container if needed, so an empty factory can be added first and
    /// filled later.
    /// </summary>
    public void Add(ElementFactory factory) => Add(factory.Content);

    public void LogResult(string message)
    {
        // Messages from nested sections carry the tag of their page. Without a page, the message
        // goes to the engine log only, tagged with this factory's own name.
        var page = Page;
        if (page?.logTarget.OrNull() is { } target)
            target.Put(GetLabel(message));
        EngineLog.Info($"[{(page ?? this).labelText}] {message}");
    }

    public IElementFactory GetSubFactory(string name) => GetFactory(GetSubFoldout(name));

    /// <summary>
    /// The new factory gets this one as its parent, which is how its messages and expansion checks
    /// reach the page. The element itself must still be added by the caller.
    /// </summary>
    public IElementFactory GetFactory(UiElement element) => new ElementFactory(element, this);

    public IElementFactory GetRow(string name) => new RowFactory(name, this);

    /// <summary>Creates the collapsed section of a page, which also receives the lines of <see cref="LogResult"/>.</summary>
    public Foldout GetToolFoldout(string name)
    {
        var section = Controls.Foldout(name, UIStyles.toolbarFoldout);
        logTarget = section;
        return section;
    }

    public Label GetLabel(string label) => Controls.Label(label);

    public Foldout GetSubFoldout(string name) => Controls.Foldout(name, UIStyles.subFoldout);

    public UiElement GetCopiableValue(string label, string? value) => GetValueLabel(label, value, copyable: true);

    /// <summary>
    /// Stacks a header row above the value. Null shows "no value" and gets no Copy button even if
    /// copyable is true; an empty string still counts as a value.
    /// </summary>
    public UiElement GetValueLabel(string label, string? value, bool copyable)
    {
        var header = UiBuilder.Row(Controls.Label(label, UIStyles.dimText).EqualWidth()).Spaced(2);
        var box = UiBuilder.Column(header).Named(label).WithClass(UIStyles.valueBoxClass);
        if (value == null)
            return box.WithChildren(GetValueLabel("no value"));
        if (copyable)
            header.Put(Controls.Button("Copy", () => Clipboard.Text = value, UIStyles.valueCopyClass));
        return box.WithChildren(GetLabel(value));
    }

    /// <summary>A description in dimmed text.</summary>
    public Label GetValueLabel(string text) => Controls.Label(text, UIStyles.valueDescriptionClass);

    public IBoolStatusDisplay GetBoolStatus(string name, bool value) => BoolStatusDisplay.Create(name, value);

    public IProgressBar GetProgressBar(string name) => ProgressBar.Create(this, name);

    public ILogFoldout GetLogFoldout(string name) => new LogFoldout(this, name, startOpen: false);

    public UiElement GetRoundedBox() => UiBuilder.Column().WithClass(UIStyles.roundedBox);

    public Button GetButton(string label, Action callback) => Controls.Button(label, callback);

    public Toggle GetToggle(string label, Action<bool>? callback, bool defaultValue) =>
        Listen(Controls.Toggle<Toggle>(label, defaultValue), callback);

    public Toggle GetToggle(string label, bool defaultValue, Action<bool>? callback) => GetToggle(label, callback, defaultValue);

    /// <summary>
    /// The toggle starts at the stored value, and defaultValue is only handed to BoolParam. Two
    /// listeners are attached, the callback and the one that saves the new state, and neither runs
    /// while the toggle is built.
    /// </summary>
    public Toggle GetToggle(string label, string prefKey, Action<bool>? callback, bool defaultValue)
    {
        var stored = new BoolParam(prefKey, defaultValue);
        return Listen(GetToggle(label, callback, stored.Value), (bool isOn) => stored.Value = isOn);
    }

    public TextField GetTextField(string textFieldLabel) => Controls.TextField(textFieldLabel);

    public TextField GetTextField(string textFieldLabel, string initialValue, Action<string>? onChanged) =>
        Listen(GetTextField(textFieldLabel).With(field => field.SetSilently(initialValue)), onChanged);

    public Slider GetSlider(string label) => Controls.Slider(label);

    public Slider GetSlider(string label, float lowValue, float highValue, float currentValue) =>
        GetSlider(label).With(slider => slider.SetRangeSilently(lowValue, highValue, currentValue));

    /// <summary>
    /// The range is 0 to 1, widened just enough to hold the default: 0.3 gives 0 to 1, 5 gives 0 to
    /// 5, and -2 gives -2 to 1.
    /// </summary>
    public Slider GetSlider(string label, float defaultValue, Action<float>? callback) =>
        GetSlider(label, Math.Min(defaultValue, 0), Math.Max(defaultValue, 1), defaultValue, callback);

    /// <summary>
    /// The range follows the stored value rather than defaultValue: a stored 3 gives 0 to 3 even if
    /// the default is 0.5. The listener that saves the value is attached before the callback.
    /// </summary>
    public Slider GetSlider(string label, string prefKey, float defaultValue, Action<float>? callback)
    {
        var stored = new FloatParam(prefKey, defaultValue);
        return Listen(GetSlider(label, stored.Value, value => stored.Value = value), callback);
    }

    public Slider GetSlider(string label, float lowValue, float highValue, float currentValue, Action<float>? callback) =>
        Listen(GetSlider(label, lowValue, highValue, currentValue), callback);

    public DropDown GetDropdownField(string label, Action<string> callback, List<string> choices) =>
        GetDropdownField(label, callback, choices, 0);

    /// <summary>
    /// IndexOf returns -1 for a text that is not in the list, and Max turns that into 0, so an
    /// unknown default selects the first choice.
    /// </summary>
    public DropDown GetDropdownField(string label, Action<string> callback, List<string> choices, string defaultValue) =>
        GetDropdownField(label, callback, choices, Math.Max(0, choices.IndexOf(defaultValue)));

    public DropDown GetDropdownField(string label, Action<string> callback, List<string> choices, int defaultValueIndex)
    {
        var dropdown = Controls.DropDown(label, choices, defaultValueIndex);
        // The event carries the index, but the callback takes the text, which is read from the
        // dropdown when the event is raised.
        return Listen(dropdown, (int _) => callback(dropdown.Choice));
    }

    /// <summary>
    /// Cancel only closes the section. Confirm runs the action and leaves the section open unless
    /// the action closes it.
    /// </summary>
    public Foldout GetConfirmation(string foldoutName, Action confirmed)
    {
        var section = GetSubFoldout(foldoutName);
        return section.WithChildren(
            Controls.Button("Cancel", () => section.IsOpen = false, UIStyles.cancelButton),
            Controls.Button("Confirm", confirmed, UIStyles.confirmButton)
        );
    }

    /// <summary>Creates a row with "On" and "Off" buttons and a caption that shows the current value.</summary>
    public UiElement GetOnOffToggle(string parameterName, bool defaultValue, Action? onAction, Action? offAction)
    {
        var row = GetRow(parameterName);
        var on = Controls.Button("On", onAction, UIStyles.onClass);
        var off = Controls.Button("Off", offAction, UIStyles.offClass);
        // The display follows the last click. It is not read back from whatever the actions
        // change, so a change made elsewhere does not show here.
        on.Clicked.AddPersistent(() => ShowState(true));
        off.Clicked.AddPersistent(() => ShowState(false));
        // Shows the initial state without running onAction or offAction.
        ShowState(defaultValue);
        return row.Content.WithChildren(UiBuilder.Space(), on, off);

        void ShowState(bool isOn)
        {
            (on.Alpha, off.Alpha) = isOn ? (1, UnselectedOpacity) : (UnselectedOpacity, 1f);
            row.Text = $"{parameterName} : {isOn}";
        }
    }

    public UiElement AddOnOffToggle(string parameterName, bool defaultValue, Action? onAction, Action? offAction) =>
        GetOnOffToggle(parameterName, defaultValue, onAction, offAction).With(Add);

    private void OnHidden()
    {
        // Each show creates new page factories, so the old ones must unsubscribe.
        if (Page != null)
        {
            // Not null here, because only the subscription made in Destroyed leads to this method.
            // Clearing the field lets a later write to Destroyed subscribe again. Factories
            // outside of pages skip this and hear of later hides too.
            subscribedTo!.Hidden -= OnHidden;
            subscribedTo = null;
        }

        Guard.Raise(Destroyed);
    }

    /// <summary>Attaches a callback once the value is set, so that building a page triggers no callback.</summary>
    private static TElement Listen<TElement, TValue>(TElement element, Action<TValue>? callback)
        where TElement : ValueElement<TValue>
    {
        if (callback != null)
            element.Changed.AddPersistent(callback);
        return element;
    }
}
