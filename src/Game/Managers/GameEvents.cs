/// <summary>A place in the scene for events; it does nothing itself.</summary>
public sealed class GameEvents : Component;
