/// <summary>
/// An amount kept by BaseCurrency under the preference key "energy", starting at 0 if none is
/// stored.
/// </summary>
public sealed class Energy() : BaseCurrency("energy");
