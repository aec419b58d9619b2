namespace Norvella;

/// <summary>The window that covers the app while the player has to wait for an activity to finish.</summary>
public interface IActivityWindow : IUIElement;
