/*
 * Wraps a value behind an untyped base, so one table can hold values of different types.
 */
namespace GameFrame.Fsm;

/// <summary>A value that the states of a machine share under a name.</summary>
public abstract class Variable
{
    public abstract Type Type { get; }
    public abstract object? GetValue();
    public abstract void SetValue(object? value);
    public abstract void Reset();
}

public class Variable<T> : Variable
{
    public Variable() { }
    public Variable(T value) => Value = value;

    public T? Value { get; set; }
    public override Type Type => typeof(T);
    public override object? GetValue() => Value;
    /// <summary>
    /// The cast does not convert: a boxed int given to a Variable&lt;long&gt; throws.
    /// </summary>
    public override void SetValue(object? value) => Value = (T?)value;
    public override void Reset() => Value = default;
}
