/// <summary>Receives the hit and finish events of the animator on the same object.</summary>
public interface IAnimationListener
{
    void OnAnimationHit();

    void OnAnimationFinished();
}
