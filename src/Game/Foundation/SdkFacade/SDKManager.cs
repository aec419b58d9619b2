/// <summary>The game's one road to ads, remote values and analytics.</summary>
public static partial class SDKManager;
