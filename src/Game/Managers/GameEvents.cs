/// <summary>An empty component that marks the scene's events object.</summary>
public sealed class GameEvents : Component;
