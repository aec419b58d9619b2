/// <summary>A character without behaviour of its own.</summary>
public class Enemy : BaseCharacter;
