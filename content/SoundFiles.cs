namespace Varnlake.Content;

/// <summary>All sounds as files, and the table by which the game finds them.</summary>
static class SoundFiles
{
    /// <summary>Music first: it takes longest to make.</summary>
    public static IEnumerable<Piece> All =>
        Sounds.All.OrderByDescending(sound => sound.Kind).Select(sound => Piece.Sound(sound.File, sound.Encode));

    public static TextAsset Table => Package.Make(Sounds.All.Select(Row), "AudioConfig");

    static AudioData Row(Sound sound)
    {
        var isMusic = sound.Kind == SoundKind.Music;
        return new AudioData
        {
            id = IdOf(sound.Name),
            VoiceType = isMusic ? VoiceType.Music : VoiceType.Sound,
            Ptype = isMusic ? AudioActionType.Loop : AudioActionType.Once,
            Varies = sound.Varies,
            ResPath = sound.File,
        };
    }

    /// <summary>Code plays a sound by its constant, so a sound without one would never be heard.</summary>
    static int IdOf(string sound) => typeof(AudioParams).GetField(sound)?.GetRawConstantValue() is int id
        ? id
        : throw new ContentException($"The sound '{sound}' needs an id of its own: public const int {sound} = ... in AudioParams.cs.");
}
