namespace Varnlake;

/// <summary>How many places stay empty when goods come up at the back of a rack: percents for two and for one.</summary>
public sealed class PushRateConfig : BaseConfig
{
    public int id;
    public int[] percentage = [];

    public override object UniqueID => id;

    public int GetPopCount(RandomSource chance)
    {
        var drawn = chance.Range(0, 100);
        return drawn < percentage[0] ? 2 : drawn < percentage[0] + percentage[1] ? 1 : 0;
    }
}
