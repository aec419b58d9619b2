/*
 * Carries objects of one game into the next and animates them onto their counterparts there.
 * CollectTransitions gathers them once a game has started, RegisterTransitionObject can add more
 * while it runs, and StartTransitions uses them when the next game begins. The shared
 * objectTransitions list also tells LoadGameAsync when to go on: it waits until the list is empty,
 * so a finished or unmatched object has to be removed.
 */
using System.Collections;

// The objects that fly from one game's scene into the next.
public sealed partial class MiniGameManager
{
    /// <summary>Registers an object that was created at run time as a transition object for the next game.</summary>
    public MiniGameTransitionObject RegisterTransitionObject(SceneObject source, string targetPath, float time, float delay)
    {
        var transition = source.Add<MiniGameTransitionObject>(t =>
        {
            t.targetObject = targetPath;
            t.transitionTime = time;
            t.transitionDelay = delay;
        });
        objectTransitions.Add(transition);
        return transition;
    }

    private void CollectTransitions(SceneObject holder)
    {
        objectTransitions = holder.GetAllInChildren<MiniGameTransitionObject>();
        if (objectTransitions.Count > 0)
            LogEvent($"MiniGame saved {objectTransitions.Count} transition objects");
    }

    private void StartTransitions(Transform holder)
    {
        objectTransitions.RemoveAll(static source => !source.IsAlive());
        foreach (var source in objectTransitions)
        {
            LogEvent($"moving {source.Object.Name} to new scene");
            // Takes the object out of the earlier game, whose holder may be inactive already and
            // may be destroyed after the transition.
            source.Transform.SetParent(holder);
        }

        // Iterates over a copy because entries are removed inside the loop.
        foreach (var source in objectTransitions.ToArray())
        {
            var counterpart = source.FindCounterpart(holder);
            source.Object.SetActive(true);
            if (counterpart == null)
            {
                if (debugLogEvents)
                    EngineLog.Error($"Can't find target transition object @ new scene => {source.targetObject}");
                // Left in the list, it would block LoadGameAsync forever. The object itself stays
                // active in the new scene.
                objectTransitions.Remove(source);
                continue;
            }

            LogEvent($"Playing transition {source.Object.Name} => {counterpart.Object.Name}");
            StartRoutine(TransitionAnimation(source, counterpart, source.transitionTime, source.transitionDelay));
        }
    }

    private IEnumerator TransitionAnimation(MiniGameTransitionObject source, Transform counterpart, float time, float delay)
    {
        counterpart.Object.SetActive(false);
        var flying = source.Transform;
        var position = flying.Position;
        var rotation = flying.Rotation;
        var scale = flying.LocalScale;
        if (delay > 0)
            yield return Wait.RealSeconds(delay);

        for (var t = 0f; source.IsAlive() && counterpart.IsAlive(); )
        {
            // With a time of 0.5 and frames of 0.1 seconds, t grows by 0.2 per frame. A time of 0
            // jumps straight to 1 and avoids the division.
            t = time > 0 ? Math.Clamp(t + (Clock.Delta / time), 0, 1) : 1;
            flying.Position = Vector3.Lerp(position, counterpart.Position, t);
            flying.Rotation = Quaternion.Slerp(rotation, counterpart.Rotation, t);
            flying.LocalScale = Vector3.Lerp(scale, counterpart.Scale, t);
            // Yields before the test for the end, so that the final pose lasts until the next
            // frame.
            yield return null;
            if (t >= 1)
                break;
        }

        Scenes.Destroy(source.Object);
        counterpart.Object.SetActive(true);
        objectTransitions.Remove(source);
    }
}
