/*
 * Decides whether a page is shown: the first entry with the type's short name wins, then the
 * DefaultVisibilityAttribute, then true. Null lists and entries count as no match.
 */
using System.Reflection;

namespace Norvella.TesterGUI;

/// <summary>Shows or hides individual pages by their class name.</summary>
public sealed class FoldoutVisibility
{
    public List<FoldoutVisibilityPreference?>? foldoutStatus = [];

    public static bool GetDefaultEnabledStatus(Type pageType) =>
        pageType.GetCustomAttribute<DefaultVisibilityAttribute>(inherit: true)?.EnabledByDefault ?? true;

    public bool ShouldDisplayFoldout(Type pageType) =>
        foldoutStatus?.Find(entry => entry?.foldoutName == pageType.Name)?.enabled ?? GetDefaultEnabledStatus(pageType);
}
