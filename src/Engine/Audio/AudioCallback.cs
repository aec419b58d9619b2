namespace Driftrow.Engine.Audio;

/// <summary>Mixes the next block of audio into a zeroed buffer.</summary>
/// <param name="stereo">Interleaved left and right samples, from -1 to 1.</param>
/// <param name="rate">The sample rate in frames per second.</param>
public delegate void AudioCallback(Span<float> stereo, int rate);
