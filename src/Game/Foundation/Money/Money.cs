/// <summary>The game's main currency.</summary>
public sealed class Money() : BaseCurrency("money");
