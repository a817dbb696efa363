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
        public bool Called;
        public double End => At + (Member?.Length ?? 0);

        /// <summary>When it next calls somebody; a member at its start and at its end.</summary>
        public double Due => Member != null ? At + Member.NextCall : Called ? double.PositiveInfinity : At;
    }

    // In the order of their times.
    readonly List<Entry> entries = [];
    double length, lastAt;
    long leg;

    /// <summary>Ends with its owner when one is given.</summary>
    public Sequence(object? owner = null) : base(owner ?? new object()) { }

    public override double Duration => length;

    /// <summary>After everything that is there.</summary>
    public Sequence Append(Tween tween) => Insert(length, tween);
    public Sequence Append(Action call) => Insert(length, call);
    public Sequence Interval(double seconds) { length += seconds; return this; }

    /// <summary>Together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastAt, tween);

    public Sequence Insert(double at, Tween tween)
    {
        tween.IsMember = true;
        return Insert(new Entry(at, tween, null));
    }

    public Sequence Insert(double at, Action call) => Insert(new Entry(at, null, call));

    Sequence Insert(Entry entry)
    {
        var place = entries.Count;
        while (place > 0 && entries[place - 1].At > entry.At) place--;
        entries.Insert(place, entry);
        lastAt = entry.At;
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

    /// <summary>From call to call, so that after a long frame each finds things as they were at its time.</summary>
    void PlayTo(double time)
    {
        while (!IsStopped && NextDue(time) is { } next)
        {
            // A grain later than asked, perhaps. Its members never go back.
            time = Math.Max(time, next.Due);
            if (next.Member != null)
            {
                next.Member.Play(next.Due - next.At);
                continue;
            }
            next.Called = true;
            Owner.Call(next.Call, this);
        }
        for (var i = 0; i < entries.Count && !IsStopped; i++) entries[i].Member?.Play(time - entries[i].At);
    }

    /// <summary>Also those of its members, for a sequence may lie in another one.</summary>
    internal override double NextCall
    {
        get
        {
            var next = base.NextCall;
            if (!IsRunning || !HasStarted) return next;
            foreach (var entry in entries) next = Math.Min(next, Wait + leg * length + entry.Due);
            return next;
        }
    }

    internal override void Rewind()
    {
        base.Rewind();
        leg = 0;
        Reset();
    }

    void Reset()
    {
        PutBack();
        foreach (var entry in entries)
        {
            entry.Called = false;
            entry.Member?.Rewind();
        }
    }

    /// <summary>The last first: of two on one property the earlier has the start value.</summary>
    private protected override void ShowStart()
    {
        for (var i = entries.Count - 1; i >= 0; i--) entries[i].Member?.PutBack();
    }

    Entry? NextDue(double time)
    {
        Entry? next = null;
        foreach (var entry in entries)
            if (entry.Due <= time + Clock.Grain && (next == null || entry.Due < next.Due)) next = entry;
        return next;
    }

    internal override void StopOn(object target, bool onlyScaling)
    {
        base.StopOn(target, onlyScaling);
        if (!IsStopped)
            foreach (var entry in entries) entry.Member?.StopOn(target, onlyScaling);
    }

    internal override Vector3? GrowthOf(Node node)
    {
        if (!IsStopped)
            foreach (var entry in entries)
                if (entry.Member?.GrowthOf(node) is { } size) return size;
        return null;
    }
}
