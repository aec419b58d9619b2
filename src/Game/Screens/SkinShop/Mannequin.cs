/// <summary>Stands for a character where only its looks matter.</summary>
public sealed class Mannequin : BaseCharacter;
