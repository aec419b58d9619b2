namespace Driftrow.Engine.Animation;

/// <summary>Poses the parts of a model or screen for a normalised clip time from 0 to 1.</summary>
public delegate void Pose(Rig rig, float time);
