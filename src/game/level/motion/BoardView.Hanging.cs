namespace Varnlake;

// What belongs to racks and goods only for this level, and what flies over them.
public sealed partial class BoardView
{
    readonly List<Node> hung = [];
    RectNode? sky;

    /// <summary>Over the field, below the windows. What flies there ends with the board.</summary>
    RectNode Sky => sky ??= this.field.NewSky();

    /// <summary>Hangs something on a rack or a good until the level ends.</summary>
    /// <param name="thing">Its template, one of the scene's.</param>
    /// <param name="on">Where.</param>
    /// <param name="ready">When it hangs there.</param>
    void Hang(string thing, Node on, Action<Node> ready)
    {
        if (!field.IsPlayed) return;
        ResourcesManager.Instance.GetResourceByBundleName(LoadResourceType.Prefab, "Scene/" + thing, made =>
        {
            if (!stage.Exists() || !on.Exists())
            {
                ResourcesManager.Instance.RecycleResource(made);
                return;
            }
            hung.Add(made);
            made.SetParent(on);
            (made.LocalPosition, made.LocalAngles, made.LocalScale) = (Vector3.Zero, Vector3.Zero, Vector3.One);
            made.Active = true;
            ready(made);
        });
    }

    void TakeDown(Node thing)
    {
        if (!hung.Remove(thing) || !thing.Exists()) return;
        thing.StopTweens();
        ResourcesManager.Instance.RecycleResource(thing);
    }

    void TakeAllDown()
    {
        foreach (var thing in hung.ToList()) TakeDown(thing);
        if (sky.Exists()) sky.DestroyNow();
    }

    // ---- icons

    /// <summary>Sends an icon over the field. It flies as it is told, and ends itself.</summary>
    /// <param name="icon">One of those that rewards fly as.</param>
    /// <param name="fly">Gets it as soon as it is there, in the middle of the sky.</param>
    void Send(string icon, Action<RectNode> fly)
    {
        if (!field.IsPlayed) return;
        ResLoadHelper.LoadPrefab("RewardIcon/" + icon, loaded =>
        {
            if (!stage.Exists() || loaded?.Instantiate() is not RectNode made) return;
            made.SetParent(Sky);
            fly(made);
        });
    }

    Vector2 OnSky(Vector3 world) => field.CalWorldPositionToLocalRect(Sky, world);

    /// <summary>The booster leaps off its button, goes to where it works, and leaves.</summary>
    /// <param name="booster">Whose icon it is.</param>
    /// <param name="to">A place of the sky.</param>
    /// <param name="seconds">Of the way.</param>
    /// <param name="stay">Seconds after which it goes.</param>
    /// <param name="there">Shows what it does there.</param>
    void SendBooster(PropType booster, Vector2 to, double seconds, double stay, Action<RectNode>? there = null)
    {
        if (field.ButtonOf(booster) is not { } button) return;
        Springy.On(button).Squash.Push(5);
        Send($"{(int)booster}", icon =>
        {
            var from = button.Spot(Sky);
            icon.Anchored = from;
            there?.Invoke(icon);
            icon.ScaleTo(1.15f, seconds).Ease(Ease.OutBack);
            icon.Animate(_ => 0, (i, t) =>
            {
                var way = t * t * (2.2f - 1.2f * t);
                i.Anchored = Vector2.Lerp(from, to, way) + new Vector2(0, 240 * way * (1 - way));
            }, 1, seconds).Ease(Ease.Linear);
            icon.ScaleTo(0, .16).Ease(Ease.InBack).Delay(stay).Then(icon.Destroy);
        });
    }
}
