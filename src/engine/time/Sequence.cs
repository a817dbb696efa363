namespace Awning;

/// <summary>
/// Tweens and calls on one time line. It plays by itself; calls due in one frame run in the order of their times.
/// </summary>
public sealed class Sequence : Tween
{
    sealed class Entry(double at, Tween? member, Action? call)
    {
        public readonly double At = at;
        public readonly Tween? Member = member;
        public readonly Action? Call = call;
        public bool Done;
        public double End => At + (Member?.Length ?? 0);
    }

    readonly List<Entry> entries = [];
    double length;
    long leg;

    /// <summary>Ends with its owner when one is given.</summary>
    public Sequence(object? owner = null) : base(owner ?? new object()) { }

    public override double Duration => length;

    /// <summary>After everything that is there.</summary>
    public Sequence Append(Tween tween) => Insert(length, tween);
    public Sequence Append(Action call) => Insert(length, call);
    public Sequence Interval(double seconds) { length += seconds; return this; }

    /// <summary>Together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(entries.Count == 0 ? 0 : entries[^1].At, tween);

    public Sequence Insert(double at, Tween tween)
    {
        tween.IsMember = true;
        return Insert(new Entry(at, tween, null));
    }

    public Sequence Insert(double at, Action call) => Insert(new Entry(at, null, call));

    Sequence Insert(Entry entry)
    {
        entries.Add(entry);
        length = Math.Max(length, entry.End);
        return this;
    }

    protected override void Show(long nowLeg, double part)
    {
        while (leg < nowLeg && !IsStopped)
        {
            // What was still to come in a leg that ended between two frames.
            PlayTo(length);
            leg++;
            Reset();
        }
        PlayTo(part * length);
    }

    void PlayTo(double time)
    {
        while (!IsStopped && NextDue(time) is { } due)
        {
            due.Done = true;
            if (due.Member != null) due.Member.Play(due.Member.Length);
            else Owner.Call(due.Call, this);
        }
        for (var i = 0; i < entries.Count && !IsStopped; i++)
            if (!entries[i].Done) entries[i].Member?.Play(time - entries[i].At);
    }

    internal override void Rewind()
    {
        base.Rewind();
        leg = 0;
        Reset();
    }

    void Reset()
    {
        foreach (var entry in entries)
        {
            entry.Done = false;
            entry.Member?.Rewind();
        }
    }

    Entry? NextDue(double time)
    {
        Entry? next = null;
        foreach (var entry in entries)
            if (!entry.Done && entry.End <= time + Clock.Grain && (next == null || entry.End < next.End)) next = entry;
        return next;
    }

    internal override void StopOn(object target, bool onlyScaling)
    {
        base.StopOn(target, onlyScaling);
        if (!IsStopped)
            foreach (var entry in entries) entry.Member?.StopOn(target, onlyScaling);
    }
}
