/*
 * Draws components with hand-written pages instead of reflected fields. The base class walks the
 * scene tree and calls HandleComponents, which looks up each component's type in a dictionary and
 * either opens a section for HandleComponent or adds a label saying that no page is declared. The
 * dictionary is built from the attributes on first use and then kept by this instance.
 */
using System.Reflection;

namespace Norvella.TesterGUI;

/// <summary>
/// A scene-tree page that draws each component with the <see cref="IComponentFoldout"/> declared for its exact type, if any.
/// </summary>
[DefaultVisibility(false)]
public class InspectorFoldout : BasicInspectorFoldout
{
    private Dictionary<Type, Type>? foldoutDict;

    public override string Name => "Inspector";

    /// <summary>The page type for each component type.</summary>
    public Dictionary<Type, Type> FoldoutDict => foldoutDict ??= BuildFoldoutDict();

    protected override void HandleComponent(IElementFactory factory, Component component)
    {
        // The lookup is by exact type, so a component derived from a declared type finds no page.
        if (!component.IsAlive() || !FoldoutDict.TryGetValue(component.GetType(), out var pageType))
            return;
        ((IComponentFoldout)ReflectionUtility.CreateInstance(pageType)!).FillComponent(factory, component);
    }

    protected override void HandleComponents(IElementFactory factory, List<Component> components)
    {
        foreach (var component in components)
        {
            var type = component.GetType();
            try
            {
                if (!component.IsAlive())
                    factory.AddLabel(MissingComponent);
                else if (FoldoutDict.ContainsKey(type))
                    HandleComponent(factory.AddSubFactory($"[{type.Name}]"), component);
                else
                    factory.AddLabel($"[{type.Name}] Component foldout not declared");
            }
            catch (Exception error)
            {
                Log.InfoFormat("[{0}] Exception trying to draw a component foldout for type {1}: {2} ", GetType().Name, type, error);
            }
        }
    }

    private static Dictionary<Type, Type> BuildFoldoutDict()
    {
        var pages = new Dictionary<Type, Type>();
        foreach (var page in ReflectionUtility.GetInheritingTypes(typeof(IComponentFoldout)))
        {
            foreach (var declaration in page.GetCustomAttributes<ComponentFoldoutAttribute>(inherit: true))
            {
                // TryAdd succeeds for the first page of a type, which ends the work for that
                // declaration. Only a duplicate gets past this line.
                if (declaration.Type is not { } component || pages.TryAdd(component, page))
                    continue;
                Log.WarningFormat(
                    "{0} duplicate foldout for component {1} (defined in {2})",
                    nameof(InspectorFoldout),
                    component.Name,
                    page.Name
                );
                // A page that is not overridable replaces the earlier one. So it beats an
                // overridable page in whichever order they are found, while of two overridable
                // pages the first stays.
                if (!declaration.Overridable)
                    pages[component] = page;
            }
        }

        return pages;
    }
}
