namespace GameFrame;

public enum EffectType { Normal = 0, Fly = 1, Line = 2, Scene = 3 }

/// <summary>A row of the table of effects.</summary>
public sealed class EffectData : BaseConfig
{
    public int id;

    /// <summary>One of <see cref="EffectType"/>.</summary>
    public int type;

    /// <summary>The template of its object.</summary>
    public string res = "";

    /// <summary>Seconds it plays; 0 or less until it is closed.</summary>
    public double duration;

    public override object UniqueID => id;
}
