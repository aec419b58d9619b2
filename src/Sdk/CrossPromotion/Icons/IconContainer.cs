/*
 * Shows or hides one UI element according to the icon displays among its children. The displays
 * are collected once, on creation; while the component is enabled, their Shown and Hidden events
 * lead to one handler that recomputes the visibility.
 */
using Driftrow.Engine;
using Driftrow.Engine.Ui;

namespace Norvella.CrossPromo;

/// <summary>Keeps a group of icon displays visible while any of them shows an icon.</summary>
public sealed class IconContainer : Component
{
    public UiElement canvasGroup = null!;

    public InteractiveIconsUiSingleDisplay[] Icons { get; private set; } = [];

    protected override void OnCreated() => Icons = [.. GetAllInChildren<InteractiveIconsUiSingleDisplay>()];

    protected override void OnEnabled()
    {
        foreach (var icon in Icons)
        {
            icon.Shown += OnIconChanged;
            icon.Hidden += OnIconChanged;
        }
    }

    protected override void OnDisabled()
    {
        foreach (var icon in Icons)
        {
            icon.Shown -= OnIconChanged;
            icon.Hidden -= OnIconChanged;
        }
    }

    private void OnIconChanged(InteractiveIconsUiSingleDisplay changed)
    {
        // Asks the whole group, not just the display that changed: when one of three hides, the
        // other two keep the element visible.
        var isVisible = Icons.Any(static icon => icon.IsVisible);
        canvasGroup.Alpha = isVisible ? 1 : 0;
        canvasGroup.Interactable = isVisible;
    }
}
