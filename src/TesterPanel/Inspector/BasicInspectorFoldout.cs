/*
 * Builds the scene tree one level at a time, as the user opens it. FillContent passes each scene
 * to HandleScene, which gives every root object a closed section through AddObject and
 * HandleSceneObject. The first opening of a section calls FillObject, which draws the object's
 * components with HandleComponents and then calls AddObject for its children, so the recursion
 * goes on only when a child is opened. No field records what was filled: the section's own child
 * count tells. Derived pages change the drawing by overriding the protected members.
 */
using System.IO;
using System.Reflection;

namespace Norvella.TesterGUI;

/// <summary>The page that shows the loaded scenes as a tree, with the public fields and actions of each component.</summary>
[DefaultVisibility(false)]
public class BasicInspectorFoldout : ITesterGUIFoldout
{
    protected const string MissingComponent = "[Script missing]";

    /// <summary>
    /// Without DeclaredOnly, reflection also returns inherited public members. Static and
    /// non-public ones are left out.
    /// </summary>
    private const BindingFlags PublicMembers = BindingFlags.Public | BindingFlags.Instance;

    public virtual string Name => "Basic Inspector";

    /// <summary>
    /// When false, the components are drawn straight into the object's section, with no section
    /// around them.
    /// </summary>
    protected virtual bool ComponentsInSubFoldout => true;

    protected virtual bool ChildrenInSubFoldout => true;

    public virtual void FillContent(IElementFactory factory)
    {
        // The exact type is compared because an "is" test would also match derived pages, which
        // have their own purpose and should not show this hint.
        if (GetType() == typeof(BasicInspectorFoldout))
        {
            factory.AddLabel("This foldout allows you to enable/disable game objects, but can be extended for other uses");
        }

        var scenes = Host.Current.Scenes.All;
        // A single scene is drawn directly on the page. With two or more, each gets a section
        // titled with its file name, so "Levels/Cave.scene" becomes "Cave.scene".
        foreach (var scene in scenes)
            HandleScene(scenes.Count == 1 ? factory : factory.AddSubFactory(Path.GetFileName(scene.Path)), scene);
    }

    protected virtual void HandleScene(IElementFactory factory, Scene scene)
    {
        // The copy is needed: new elements are roots of the active scene until they are added.
        foreach (var root in scene.Roots.ToArray())
            AddObject(factory, root.Object);
    }

    /// <summary>Fills the object's section when it is first opened.</summary>
    protected virtual void HandleSceneObject(IElementFactory factory, SceneObject item) =>
        factory.Foldout?.Changed.AddPersistent(isOpen =>
        {
            // The handler runs at every opening and closing. FillObject adds at least the Active
            // toggle, so a count of 0 means the section is still unfilled, and opening it again
            // does not add everything twice. A factory without a foldout gets no handler and stays
            // empty.
            if (isOpen && factory.Content.Inside.Transform.ChildCount == 0)
                FillObject(factory, item);
        });

    protected virtual void HandleComponent(IElementFactory factory, Component component)
    {
        foreach (var field in component.GetType().GetFields(PublicMembers))
            AddField(factory, component, field);
        factory.AddLabel("Public methods:");
        // The lambda captures this pass's method, so each button calls its own.
        foreach (var method in component.GetType().GetMethods(PublicMembers).Where(IsAction))
        {
            factory.AddButton(method.Name, () => Invoke(method, component));
        }
    }

    protected virtual void HandleComponents(IElementFactory factory, List<Component> components)
    {
        foreach (var component in components)
        {
            // The try is inside the loop so that a component that fails to draw is logged and the
            // ones after it still appear.
            try
            {
                if (component.IsAlive())
                    HandleComponent(factory.AddSubFactory($"[{component.GetType().Name}]"), component);
                else
                    factory.AddLabel(MissingComponent);
            }
            catch (Exception error)
            {
                Log.InfoFormat("[{0}] Exception trying to draw a component foldout {1} ", GetType().Name, error);
            }
        }
    }

    /// <summary>
    /// Accepts methods that a button can call without input: "void Open()" passes, "void Add(int
    /// n)" and "int Count()" do not. Property accessors drop out by the same test, as a getter
    /// returns a value and a setter takes one.
    /// </summary>
    private static bool IsAction(MethodInfo method) =>
        method.ReturnType == typeof(void) && method.GetParameters().Length == 0 && method.Name != nameof(Component.StopAllRoutines);

    private static void Invoke(MethodInfo method, Component component)
    {
        try
        {
            // With DoNotWrapExceptions the log shows the method's own exception instead of a
            // TargetInvocationException around it.
            method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, null, null);
        }
        catch (Exception error)
        {
            Log.Info($"[{nameof(BasicInspectorFoldout)}] exception when invoking method from button : {error}");
        }
    }

    private static void AddField(IElementFactory factory, Component component, FieldInfo field)
    {
        // A field without a range attribute gets a slider from 0 to 1.
        var range = field.GetCustomAttribute<RangeAttribute>() ?? new RangeAttribute(0, 1);
        if (field.FieldType == typeof(float))
        {
            factory.AddSlider(field.Name, range.Min, range.Max, range.Min, value => field.SetValue(component, value));
        }
        else if (field.FieldType == typeof(int))
        {
            // The cast is required, because reflection does not narrow a boxed float to an int
            // field and would throw. It drops the fraction: 2.7 is stored as 2.
            factory.AddSlider(field.Name, range.Min, range.Max, range.Min, value => field.SetValue(component, (int)value));
        }
        else if (field.FieldType == typeof(bool))
        {
            factory.AddToggle(field.Name, (bool)field.GetValue(component)!, isOn => field.SetValue(component, isOn));
        }
        else
        {
            // Redact name and value as one string, because the redactor recognises a secret by the name before it.
            factory.AddLabel(Redactor.Clean($"{field.Name}: {field.GetValue(component)}"));
        }
    }

    private void AddObject(IElementFactory factory, SceneObject item)
    {
        // The title shows the number of direct children, as in "Door (3)", so the user can see
        // which sections lead further down.
        var children = item.Transform.ChildCount;
        HandleSceneObject(factory.AddSubFactory($"{item.Name} {(children > 0 ? $"({children})" : "")}"), item);
    }

    private void FillObject(IElementFactory factory, SceneObject item)
    {
        factory.AddToggle($"{nameof(SceneObject)} Active:", item.ActiveSelf, item.SetActive);
        // The list is copied, so components added or removed while drawing do not disturb the loop
        // over it.
        HandleComponents(
            ComponentsInSubFoldout ? factory.AddSubFactory($"[Components ({item.Components.Count})]") : factory,
            [.. item.Components]
        );
        var children = item.Transform.Children.ToArray();
        if (children.Length == 0)
            return;
        // Reassigning the factory sends the children below into the new section. Otherwise they
        // follow the label in the object's own section.
        if (ChildrenInSubFoldout)
            factory = factory.AddSubFactory($"[Children ({children.Length})]");
        else
            factory.AddLabel("Children:");
        foreach (var child in children)
            AddObject(factory, child.Object);
    }
}
