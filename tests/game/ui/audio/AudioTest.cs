using System.Runtime.InteropServices;
using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

/// <summary>
/// The whole way of a sound: bundle, clip, source, mixer. Each clip is one steady level, so that the level that comes out of the
/// mixer tells which sounds play, and how loud.
/// </summary>
public abstract class AudioTest : GameTest
{
    protected const int Length = 5;

    /// <summary>Clips by their last digit; their ids begin with the kind: 21 is the first clip as a loop.</summary>
    protected static readonly float[] Levels = [0, 0.1f, 0.2f, 0.4f];

    readonly Ear ear;

    protected AudioTest() : this(new Ear()) { }

    AudioTest(Ear ear) : base(ear)
    {
        this.ear = ear;
        AppSetting.VireRaziName = "Varnlake";
        UserDataPrefs.OnInit();
        KVNSDKManager.InitSDK();
        var package = new Package();
        for (var clip = 1; clip < Levels.Length; clip++)
            package.Add($"audio/fx/clip{clip}.ogg.engine3d", new StoredAsset("clip" + clip, "sound", Steady(Levels[clip])));
        package.Open(Engine);
        GameFrameEntry.Initialize(GameFrameEntry.GetModule<TimeModule>());
        DriveModules();
        AudioManager.Instance.InitAudioManager([.. Rows()]);
    }

    /// <summary>What the loudspeakers get now.</summary>
    protected float Heard => ear.Level;

    /// <summary>All sounds of the scene.</summary>
    protected static int Sources => Engine.Current.Scenes.Find("AudioRoot")?.GetAllBelow<AudioSource>().Count ?? 0;

    protected static AudioData Row(int id, string clip, AudioActionType kind) => new()
    {
        id = id,
        Ptype = kind,
        ResPath = $"audio/fx/{clip}.ogg",
        VoiceType = kind == AudioActionType.Once ? VoiceType.Sound : VoiceType.Music,
    };

    /// <summary>Every clip in every kind; the one that ends in 9 is missing.</summary>
    protected virtual IEnumerable<AudioData> Rows() =>
        from kind in Enum.GetValues<AudioActionType>()
        from clip in (int[])[1, 2, 3, 9]
        select Row((int)kind * 10 + clip, "clip" + clip, kind);

    protected void Pass(double seconds) => Engine.StepFor(seconds, 0.05);

    static byte[] Steady(float level)
    {
        var samples = new short[Length * Mixer.Rate];
        Array.Fill(samples, (short)(level * 32767));
        using var file = new MemoryStream();
        using var to = new BinaryWriter(file);
        to.Write("RIFF"u8);
        to.Write(36 + samples.Length * 2);
        to.Write("WAVEfmt "u8);
        to.Write(16);
        to.Write((short)1);
        to.Write((short)1);
        to.Write(Mixer.Rate);
        to.Write(Mixer.Rate * 2);
        to.Write((short)2);
        to.Write((short)16);
        to.Write("data"u8);
        to.Write(samples.Length * 2);
        to.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        return file.ToArray();
    }

    /// <summary>Takes as much sound as a real device would, and notes how loud it is at the end of each frame.</summary>
    sealed class Ear : IAudioDevice
    {
        Mixer? mixer;
        float[] heard = [];

        public float Level => heard.Length == 0 ? 0 : MathF.Round(heard[^1], 2);

        public void Open(Mixer mixer) => this.mixer = mixer;
        public void Dispose() => mixer = null;

        public void Step(double seconds)
        {
            heard = new float[(int)Math.Round(seconds * Mixer.Rate) * 2];
            mixer?.Read(heard);
        }
    }
}
