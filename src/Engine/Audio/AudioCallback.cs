namespace Driftrow.Engine.Audio;

/// <summary>Adds the sound of the next moment to a cleared buffer.</summary>
/// <param name="stereo">Left and right by turns, from -1 to 1.</param>
/// <param name="rate">Pairs in a second.</param>
public delegate void AudioCallback(Span<float> stereo, int rate);
