/*
 * Runs an engine on a Display that counts Present calls and checks how many pictures come out in a
 * second. The quickest of the moving things and the renderer's own Pace sets the rate: about 20
 * for an endless pulse, 30 for Pace.Calm, 60 for Pace.Full. A position set directly or a raised
 * NeedsPicture gets its picture in the very next step.
 */
namespace Awning.Tests;

/// <summary>Counts the pictures that a window is shown while things of different importance move.</summary>
public sealed class PaceTests : IDisposable
{
    sealed class Display : IWindow, IRenderer
    {
        public int Pictures;
        public bool NeedsPicture { get; set; }
        public Vector2 PixelSize => new(540, 960);
        public string Clipboard { get; set; } = "";
        public void Draw(DrawList list, Screen screen) { }
        public void Present() => Pictures++;
        public void Poll(List<InputEvent> into) { }
        public void Rest(double seconds) { }
        public bool SleepMinimized() => false;
        public void SetTextInput(bool on, Box area) { }
        public void Dispose() { }
        /// <summary>
        /// The left side is read before the assignment on the right, so this compares the version
        /// from the last call with the present one and remembers the present one at once.
        /// </summary>
        bool IRenderer.Shows(DrawList list, Screen screen) => shown == (shown = list.Version);
        public Pace Pace { get; set; } = Pace.Slow;
        int shown = -1;
    }

    sealed class Drifting : Component, IEachFrame
    {
        public Pace Pace => Pace.Slow;
        public void EachFrame() => Node.LocalPosition += Vector3.UnitX;
    }

    readonly Display display = new();
    readonly Engine engine;
    readonly Node page;

    public PaceTests()
    {
        Log.ToConsole = false;
        engine = new Engine(new EngineSetup { Window = display, Renderer = display, Seed = 1 });
        page = Canvas.ForScreen().Node;
        engine.Step();
    }

    RectNode Badge() => new("badge", page) { Size = new Vector2(100), With = { new Image { Color = Color.White } } };

    int PicturesOfASecond()
    {
        // Half a second lets what was just started settle before the count begins.
        engine.StepFor(.5);
        var before = display.Pictures;
        engine.StepFor(1);
        return display.Pictures - before;
    }

    [Fact]
    public void The_quickest_thing_decides_how_many_pictures_there_are()
    {
        Assert.Equal(0, PicturesOfASecond());

        Badge().ScaleTo(2, .7).Ease(Ease.Linear).Endless(backAndForth: true);
        Assert.InRange(PicturesOfASecond(), 19, 21);

        var gull = new Node("gull") { With = { new ParticleEffect { Loops = true, Burst = 0, Rate = 30, Life = new Vector2(5) } } };
        // -1 has every layer bit set, so this camera shows the particles as well.
        engine.Scenes.Find("UICamera")!.Get<Camera>()!.Layers = -1;
        Assert.InRange(PicturesOfASecond(), 29, 31);

        // The pulse and the particles still run: rates do not add up, the highest one counts. Ten
        // seconds keep the move going beyond the count.
        Badge().MoveXTo(500, 10).Ease(Ease.Linear);
        Assert.InRange(PicturesOfASecond(), 59, 61);
        gull.DestroyNow();
    }

    [Fact]
    public void A_pulse_is_not_drawn_more_often_because_something_quick_moves_beside_it()
    {
        var pulsing = Badge();
        pulsing.ScaleTo(2, .7).Ease(Ease.Linear).Endless(backAndForth: true);
        Badge().MoveXTo(500, 10).Ease(Ease.Linear);
        var (sizes, last) = (0, 0f);
        for (var i = 0; i < 60; i++)
        {
            engine.Step();
            // last starts at 0, so the first step counts too. About 20 changes in 60 steps mean
            // that the pulse moves in every third step only.
            if (pulsing.LocalScale.X != last) sizes++;
            last = pulsing.LocalScale.X;
        }
        Assert.InRange(sizes, 19, 21);
    }

    [Fact]
    public void What_the_renderer_still_has_to_do_does_not_wait_for_decoration()
    {
        Badge().Add(new Drifting());
        // Drifting by itself is slow, so a higher rate can only come from the renderer's pace.
        display.Pace = Pace.Full;
        Assert.InRange(PicturesOfASecond(), 59, 61);
        display.Pace = Pace.Calm;
        Assert.InRange(PicturesOfASecond(), 29, 31);
    }

    [Fact]
    public void An_answer_to_the_player_is_drawn_at_once_and_so_is_what_the_window_lost()
    {
        var (pulsing, pressed) = (Badge(), Badge());
        pulsing.ScaleTo(2, .7).Endless(backAndForth: true);
        // Twelve rounds pair both causes, even and odd, with 0, 1 and 2 extra steps, which covers
        // each moment of a pulse drawn in every third step.
        for (var frame = 0; frame < 12; frame++)
        {
            engine.StepFor(.5);
            // At any moment between two pictures of the pulse.
            for (var i = 0; i < frame % 3; i++) engine.Step();
            var before = display.Pictures;
            if (frame % 2 == 0) pressed.LocalPosition = new Vector3(frame + 1, 0, 0);
            display.NeedsPicture = frame % 2 == 1;
            engine.Step();
            Assert.Equal(before + 1, display.Pictures);
            display.NeedsPicture = false;
        }
    }

    public void Dispose() => engine.Dispose();
}
