/// <summary>A character that acts inside a mini-game, which dresses it itself.</summary>
public class MinigameCharacter : BaseCharacter
{
    public RaftMinigame.ID type;
}
