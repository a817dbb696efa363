namespace GameFrame;

/// <summary>A moment at which somebody wants to be called, in milliseconds of one of two clocks.</summary>
/// <param name="isDate">On the module clock, which follows the date and the server; otherwise on the one that only grows.</param>
sealed class Deadline(int id, double at, bool isDate, TimeModule.CompleteHandler handler) : Timer(id)
{
    public TimeModule.CompleteHandler Handler { get; } = handler;

    public double Left(double date, double real) => at - (isDate ? date : real);
}

/// <summary>Calls its handler every so many seconds, milliseconds or minutes, whatever its table counts in.</summary>
sealed class IntervalTimer(int id, int maxTime, TimeModule.EveryHandle handle) : Timer(id)
{
    float curTime;

    public void Call(int remaining, double delta)
    {
        curTime += (float)delta;
        if (curTime < maxTime) return;
        curTime = 0;
        handle(Id, remaining);
    }
}
