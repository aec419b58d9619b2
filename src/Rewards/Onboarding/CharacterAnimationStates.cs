namespace KyrraSDK.UI;

/// <summary>What the mascot can be asked to play.</summary>
public enum CharacterAnimationStates
{
    CHEER = 0,
    IDLE = 1,
    CRY = 2,
    DANCE = 3,
}
