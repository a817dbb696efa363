using System.Collections;

namespace Awning.Tests;

public class HookTests : Headless
{
    sealed class Diary : Component, IEachFrame, ILateFrame, IEachStep
    {
        [NotSaved] public List<string> Lines = [];
        [NotSaved] public Action? InFrame, InCreated;
        public string Who = "";
        void Write(string what) => Lines.Add(Who + what);
        protected override void OnCreated() { Write("created"); InCreated?.Invoke(); }
        protected override void OnEnabled() => Write("enabled");
        protected override void OnStarted() => Write("started");
        protected override void OnDisabled() => Write("disabled");
        protected override void OnDestroyed() => Write("destroyed");
        public void EachFrame() { Write("frame"); InFrame?.Invoke(); }
        public void LateFrame() => Write("late");
        public void EachStep() => Write("step");
    }

    [Fact]
    public void A_frame_runs_in_its_promised_order()
    {
        var lines = new List<string>();
        var first = new Node("first").Add(new Diary { Lines = lines });
        IEnumerator Wait()
        {
            yield return null;
            lines.Add("coroutine");
            yield return Awning.Wait.EndOfFrame;
            lines.Add("end of frame");
        }
        first.StartCoroutine(Wait());
        new ValueTween<Node, float>(first.Node, _ => 0, (_, _) => lines.Add("tween"), Mix.Float, 1, 0);
        first.InFrame = () =>
        {
            first.InFrame = null;
            new Node("second").Add(new Diary { Lines = lines, Who = "2 " });
            first.Node.Destroy();
        };
        Engine.Step(0.02);
        lines.Add("--");
        Engine.Step(0.001);
        Assert.Equal(
            "created enabled started step frame 2 created 2 enabled tween coroutine 2 started late 2 late end of frame "
            + "disabled destroyed -- 2 frame 2 late",
            string.Join(' ', lines));
    }

    [Fact]
    public void A_failing_component_harms_no_other_and_is_called_again()
    {
        var lines = new List<string>();
        foreach (var who in "abc") new Node().Add(new Diary { Lines = lines, Who = who.ToString() });
        Engine.Scenes.First(n => n.Get<Diary>()?.Who == "b")!.Get<Diary>()!.InFrame = () =>
            throw new InvalidOperationException("oh");
        Engine.Step(0.001);
        Engine.Step(0.001);
        Assert.Equal(["aframe", "bframe", "cframe", "aframe", "bframe", "cframe"], lines.Where(l => l.EndsWith("frame")));
        var error = Assert.Single(Errors);
        Assert.Contains("oh", error.Message);
        Assert.Contains(nameof(Diary.EachFrame), error.Stack);

        var broken = new Node().Add(new Diary { InCreated = () => throw new InvalidOperationException("not made") });
        Assert.Equal((false, false), (broken.Enabled, broken.IsLive));
    }

    [Fact]
    public void A_copy_of_an_inactive_template_wakes_when_activated()
    {
        var lines = new List<string>();
        var template = Template.Make("t", () =>
        {
            var n = new Node { Active = false };
            n.Add(new Diary { Who = "x" });
            return n;
        });
        Assert.Empty(lines);
        var copy = template.Instantiate();
        var diary = copy.Get<Diary>()!;
        Assert.Equal("t(Clone)", copy.Name);
        Engine.Step();
        Assert.Empty(diary.Lines);
        diary.InCreated = () => copy.Active = false;
        copy.Active = true;
        Assert.Equal(["xcreated"], diary.Lines);
        copy.Active = true;
        Engine.Step(0.001);
        Assert.Equal(["xcreated", "xenabled", "xstarted", "xframe", "xlate"], diary.Lines);
    }

    sealed class Link : Component
    {
        public Node? Inside, Outside;
        public List<Link> Links = [];
        public Dictionary<string, int> Counts = [];
    }

    [Fact]
    public void Copies_point_into_themselves_and_share_what_is_outside()
    {
        var outside = new Node("outside");
        var root = new RectNode("root") { Anchored = new Vector2(3, 4) };
        var child = new Node("child", root);
        var link = child.Add(new Link { Inside = root, Outside = outside, Counts = { ["a"] = 1 } });
        root.Add(new Link { Links = [link] });
        var copy = root.Copy();
        var copied = copy.Get<Link>()!.Links.Single();
        Assert.NotSame(link, copied);
        Assert.Same(copy, copied.Inside);
        Assert.Same(outside, copied.Outside);
        Assert.Empty(copied.Counts);
        Assert.Equal(new Vector2(3, 4), ((RectNode)copy).Anchored);

        var corner = new RectNode("corner", root) { Anchor = Vector2.One };
        root.Size = new Vector2(100);
        Assert.Equal(new Vector3(1, 2, 3), corner.Copy(new Vector3(1, 2, 3), Quaternion.Identity, root).Position);
    }

    [Fact]
    public void Destruction_waits_for_the_end_of_the_frame_unless_at_once()
    {
        var parent = new Node("parent");
        var soon = new Node("soon", parent);
        var now = new Node("now", parent);
        var later = new Node("later");
        later.DestroyAfter(0.5);
        soon.Destroy();
        now.DestroyNow();
        Assert.Equal(1, parent.ChildCount);
        Assert.True(soon.Exists());
        Assert.False(now.Exists());
        Engine.Step();
        Assert.Equal(0, parent.ChildCount);
        Assert.False(soon.Exists());
        Assert.Throws<MissingObjectException>(() => later.SetParent(soon));
        Engine.StepFor(0.4, 0.1);
        Assert.Same(Engine.Scenes.Active, later.Scene);
        Engine.Step(0.1);
        Assert.False(later.Exists());
    }

    [Fact]
    public void Every_use_of_a_destroyed_object_is_the_error_that_ends_repeating_handlers()
    {
        var node = new RectNode("gone");
        var (label, image, group) = (node.Add(new Label("x")), node.Add(new Image()), node.Add(new CanvasGroup()));
        var tween = image.FadeTo(0, 1);
        node.DestroyNow();
        Assert.False(label.Exists() || ((IColored)image).Exists());
        foreach (var use in (Action[])[
            () => label.Text = "x", () => image.Fill = 1, () => image.Sprite = null, () => group.Alpha = 1,
            () => _ = label.Node, () => label.StartCoroutine(Array.Empty<int>().GetEnumerator()),
            () => _ = node.IsActive, () => node.Find("a"), () => node.Copy(), () => node.Add<Image>(),
            () => node.ScaleFrom(0, 1)])
            Assert.Throws<MissingObjectException>(use);
        node.DestroyNow();
        label.Remove();
        Engine.Step();
        Assert.False(tween.IsRunning);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_scale_of_nothing_gives_no_bad_numbers()
    {
        var parent = new Node("parent") { LocalScale = new Vector3(1, 0, 2) };
        var child = new Node("child", parent) { LocalAngles = new Vector3(0, 90, 0) };
        child.Position = new Vector3(4, 5, 6);
        Assert.Equal(new Vector3(4, 0, 6), child.Position);
        Assert.Equal(new Vector3(0, 90, 0), Vector3.Round(child.WorldAngles));
        Assert.Equal(new Vector3(4, 0, 3), child.LocalPosition);
    }
}
