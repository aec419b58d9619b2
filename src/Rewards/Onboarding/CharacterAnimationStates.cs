namespace KyrraSDK.UI;

/// <summary>The mascot animations that screens can request.</summary>
public enum CharacterAnimationStates
{
    CHEER = 0,
    IDLE = 1,
    CRY = 2,
    DANCE = 3,
}
