/// <summary>The game's facade for ads, remote config and analytics.</summary>
public static partial class SDKManager;
