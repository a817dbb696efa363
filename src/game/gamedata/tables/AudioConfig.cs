namespace Varnlake;

/// <summary>The sounds, as the sound manager knows them.</summary>
public sealed class AudioConfig : AudioData;
