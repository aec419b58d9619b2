/// <summary>What the player earns and spends everywhere.</summary>
public sealed class Money() : BaseCurrency("money");
