/// <summary>A component beside an animal's animator that is told when a movement strikes and when it ends.</summary>
public interface IAnimationListener
{
    void OnAnimationHit();

    void OnAnimationFinished();
}
