/// <summary>
/// The id is also the preference key, so changing it would leave saved gems behind.
/// </summary>
public sealed class Gems() : BaseCurrency("gems");
