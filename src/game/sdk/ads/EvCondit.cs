namespace GameFrame;

/// <summary>A condition for something to be put in between, with its two values.</summary>
public sealed class EvCondit
{
    public int mType, mValue_1, mValue_2;
}
