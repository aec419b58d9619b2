namespace Norvella;

/// <summary>The window that covers the app while an activity keeps the player waiting.</summary>
public interface IActivityWindow : IUIElement;
