namespace Driftrow.Engine.Animation;

/// <summary>Moves the parts of a model or screen to where they are at a time from 0 to 1 within the clip.</summary>
public delegate void Pose(Rig rig, float time);
