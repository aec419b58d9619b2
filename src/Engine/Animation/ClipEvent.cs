/*
 * Pairs a normalised clip time with the action that LayerPlayer runs when playback passes it.
 */
namespace Driftrow.Engine.Animation;

internal sealed record ClipEvent(float Time, Action<SceneObject> Call);
