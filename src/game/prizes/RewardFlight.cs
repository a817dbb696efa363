namespace Varnlake;

/// <summary>Icons that take off one by one. Whoever waits for the last one hears of it exactly once, whatever fails to load.</summary>
sealed class RewardFlight(string path, int count, Node parent, Vector3 start, Action? arrived, Action? done, bool isHeard)
{
    readonly List<Node> flying = [];
    int left = count;

    /// <param name="fly">Sends the icon of this number on its way, and gives its last movement.</param>
    public List<Node> Start(Func<Node, int, Tween> fly)
    {
        // Icons that are loaded already take off at once, and some may not come.
        var all = left;
        for (var i = 0; i < all; i++)
        {
            var number = i;
            ResLoadHelper.LoadPrefab(path, record => TakeOff(record, number, fly));
        }
        return flying;
    }

    void TakeOff(ResourcesInfo? record, int number, Func<Node, int, Tween> fly)
    {
        if (record?.mainObject is not Template template || !parent.Exists())
        {
            CountDown();
            return;
        }
        var item = template.Instantiate(parent);
        item.Position = start;
        item.Active = true;
        flying.Add(item);
        fly(item, number).Then(() => Land(item, number));
    }

    void Land(Node item, int number)
    {
        Do(arrived);
        if (isHeard && number == 0) UIAudioManager.PlaySound(AudioParams.Reward);
        flying.Remove(item);
        item.Destroy();
        CountDown();
    }

    void CountDown()
    {
        if (--left == 0) Do(done);
    }

    /// <summary>The flight ends well even if a listener does not.</summary>
    static void Do(Action? call)
    {
        try { call?.Invoke(); }
        catch (Exception error) { Engine.Current.Failures.Report(error, "a reward arrives"); }
    }
}
