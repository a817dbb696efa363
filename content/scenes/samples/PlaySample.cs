namespace Varnlake.Content;

/// <summary>All that moves in a level at once, to see with <c>pictures Level/play --at 0.1,0.25,0.4</c>.</summary>
static class PlaySample
{
    public static void Fill(BoxContent field)
    {
        Theme.Corner.Dress(field);
        Chains(LevelSample.Copy("Box/base_0", field.slotParent!), new Vector3(-1.15f, 1.8f, 0), 4);
        Chains(LevelSample.Copy("Box/base_20", field.slotParent!), new Vector3(.6f, 1.8f, 0), 1);
        Chains(LevelSample.Copy("Box/base_10", field.slotParent!), new Vector3(-.95f, .85f, 0), 0);
        Signed(LevelSample.Copy("Box/base_0", field.slotParent!), new Vector3(.55f, .85f, 0));
        Closing(LevelSample.Copy("Box/base_0", field.slotParent!), new Vector3(-1.15f, -.1f, 0));
        Egg(LevelSample.Copy("Box/base_10", field.slotParent!), new Vector3(.35f, -.1f, 0));
        Waiting(LevelSample.Copy("Box/base_0", field.slotParent!), new Vector3(-1.15f, -1.05f, 0));
        (field.Magnet!.Active, field.Magnet.LocalPosition) = (true, new Vector3(.6f, -1.05f, -1));
        var body = field.Magnet.Find("Magnet")!;
        (body.Get<ClipAnimator>()!.Enabled, body.Find("Effect")!.Active) = (true, true);
    }

    static void Chains(Node rack, Vector3 at, int broken)
    {
        rack.LocalPosition = at;
        var chain = LevelSample.Copy("Scene/ChainPlane", rack).Get<ChainLinkItem>()!;
        for (var i = 0; i < broken; i++) chain.animList[i].Active = true;
        chain.NumBg!.Active = broken < 4;
    }

    static void Signed(Node rack, Vector3 at)
    {
        rack.LocalPosition = at;
        rack.Find("ThemeCanvas")!.Active = true;
        var frame = LevelSample.Copy("Scene/RedBox", rack);
        frame.LocalPosition = new Vector3(.17f, RackPlan.FrontY, RackPlan.ShutterZ);
    }

    static void Closing(Node rack, Vector3 at)
    {
        rack.LocalPosition = at;
        var lid = rack.Get<BoxItem>()!.Lid!;
        (lid.LocalScale, lid.LocalAngles) = (Vector3.One, new Vector3(0, 90, 0));
        lid.TurnTo(Vector3.Zero, .5);
    }

    static void Egg(Node rack, Vector3 at)
    {
        rack.LocalPosition = at;
        var egg = LevelSample.Copy("Item/Egg_1", rack.Get<BoxItem>()!.frontTList[1]);
        egg.LocalAngles = new Vector3(0, 180, 0);
        LevelSample.Copy("Scene/EggEffect", egg.ChildAt(0).Find("EffectPos")!).SetParent(rack, keepWorld: true);
        egg.ChildAt(0).LocalScale = Vector3.Zero;
    }

    static void Waiting(Node rack, Vector3 at)
    {
        rack.LocalPosition = at;
        rack.Get<BoxItem>()!.clockCanvas!.Node.Active = rack.Find("ThemeCanvas")!.Active = true;
    }
}
