/*
 * Describes a window that is shown or hidden, with or without a transition, and reports completion
 * or cancellation through optional callbacks.
 */
namespace Norvella;

public interface IUIElement
{
    bool IsVisible { get; }

    void Show(Action? completed, Action? cancelled);

    void ShowWithoutTransition(Action? completed, Action? cancelled);

    void ShowWithoutTransition();

    void Hide(Action? completed, Action? cancelled);

    void HideWithoutTransition(Action? completed, Action? cancelled);

    void HideWithoutTransition();
}
