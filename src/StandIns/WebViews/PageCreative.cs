namespace Driftrow.StandIns.WebViews;

/// <summary>A downloaded picture or video whose first frame was decoded successfully.</summary>
public sealed record PageCreative(string Path, int Width, int Height);
