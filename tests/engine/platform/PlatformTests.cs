namespace Awning.Tests;

public class PlatformTests : Headless
{
    sealed class Receiver : Component
    {
        [NotSaved] public List<string> Got = [];
        void OnAnswer(string text) => Got.Add(text);
        void OnBare() => Got.Add("bare");
        void OnBad(string text) => throw new InvalidOperationException(text);
    }

    sealed class Shop : IPlatformClass
    {
        public object? Call(string method, object?[] arguments)
        {
            if (method == "buy") Engine.Current.NamedCalls.Send("SDK", "OnAnswer", $"bought {arguments[0]}");
            return method == "price" ? 12L : null;
        }
    }

    [Fact]
    public void Answers_of_the_platform_reach_an_object_by_name_in_a_later_frame()
    {
        var receiver = new Node("SDK").Add<Receiver>();
        Engine.Platform.Register("shop.Shop", new Shop());
        Engine.Platform.Call("shop.Shop", "buy", "apples");
        var (price, name) = (Engine.Platform.Call<long>("shop.Shop", "price"), Engine.Platform.Call<string>("shop.Shop", "name"));
        Assert.Equal((12L, null), (price, name));
        Assert.Empty(receiver.Got);
        Engine.NamedCalls.Send("SDK", "OnBad", "oh");
        Engine.NamedCalls.Send("SDK", "OnBare", "x");
        Engine.NamedCalls.Send("nobody", "OnBare", "x");
        Engine.Step();
        Assert.Equal(["bought apples", "bare"], receiver.Got);
        Assert.Contains("oh", Assert.Single(Errors).Message);
        Assert.Contains("nobody", Assert.Single(Logged, l => l.Kind == LogKind.Warning).Message);
    }

    [Fact]
    public void A_second_instance_activates_the_first()
    {
        Assert.False(SingleInstance.ActivateFirst(Engine.Folders));
        using var heard = new SemaphoreSlim(0);
        SingleInstance.Listen(Engine.Folders, () => heard.Release());
        for (var time = 0; time < 2; time++)
        {
            Assert.True(SingleInstance.ActivateFirst(Engine.Folders));
            Assert.True(heard.Wait(TimeSpan.FromSeconds(10)));
        }
    }

    [Fact]
    public void A_start_while_the_first_instance_closes_waits_for_its_place()
    {
        using var closing = new CancellationTokenSource();
        SingleInstance.Listen(Engine.Folders, () => { }, closing.Token);
        string? place = null;
        Assert.Null(SingleInstance.ClaimOrActivateFirst(Engine.Folders, _ => place));
        closing.Cancel();
        // Its thread needs a moment to hear of that.
        Assert.True(SpinWait.SpinUntil(() => !SingleInstance.ActivateFirst(Engine.Folders), TimeSpan.FromSeconds(10)));
        var asked = 0;
        Assert.Equal("free", SingleInstance.ClaimOrActivateFirst(Engine.Folders, _ => ++asked == 2 ? "free" : null));
    }

    [Theory]
    [InlineData(1920, 1016, 540, 960)]
    [InlineData(1366, 704, 396, 704)]
    [InlineData(270, 1000, 270, 480)]
    public void A_window_is_no_larger_than_the_screen_and_keeps_its_shape(int width, int height, int expectedWidth, int expectedHeight) =>
        Assert.Equal(new Vector2(expectedWidth, expectedHeight), WindowSize.Fit(new Vector2(540, 960), new Vector2(width, height)));

    [Theory]
    [InlineData("540 960", false, "", "")]
    [InlineData("700 900", false, "", "700 900")]
    [InlineData("540 960", true, "", "full")]
    [InlineData("540 960", true, "700 900", "700 900 full")]
    [InlineData("540 960", false, "700 900 full", "700 900")]
    [InlineData("540 960", false, "full", "")]
    [InlineData("600 800", false, "full", "600 800")]
    public void A_window_opens_again_as_the_player_left_it(string size, bool isFull, string before, string expected)
    {
        var file = Path.Combine(Directory.CreateDirectory(Engine.Folders.Data).FullName, "Window.txt");
        File.WriteAllText(file, before);
        var numbers = size.Split(' ').Select(float.Parse).ToArray();
        var kept = WindowSize.ToKeep(new Vector2(numbers[0], numbers[1]), new Vector2(540, 960), isFull, WindowSize.Kept.Read(file));
        kept.Write(file);
        Assert.Equal((expected, kept), (File.ReadAllText(file), WindowSize.Kept.Read(file)));
    }

    [Theory]
    [InlineData("de-CH", "LANG=de_CH.UTF-8")]
    [InlineData("fr", "LANG=fr@euro", "LC_ALL=")]
    [InlineData("ja-JP", "LANG=de_DE.UTF-8", "LC_ALL=ja_JP.UTF-8")]
    [InlineData("ko", "LANG=en_US.UTF-8", "LANGUAGE=ko:en")]
    [InlineData(null, "LANG=C.UTF-8", "LANGUAGE=ko:en")]
    [InlineData(null)]
    public void The_environment_names_the_language(string? expected, params string[] variables)
    {
        var all = variables.Select(v => v.Split('=')).ToDictionary(v => v[0], v => v[1]);
        Assert.Equal(expected, Cultures.Named(all.GetValueOrDefault));
    }

    [Fact]
    public void The_first_frame_is_as_long_as_any_a_late_one_is_not_made_up_for_and_an_early_one_keeps_the_beat()
    {
        const double Usual = 1.0 / 60;
        var time = new ManualTime();
        var pace = new FrameLimiter(time);
        Assert.Equal((0, Usual), (pace.Left, pace.Next()));
        time.Advance(1);
        Assert.Equal((0, 1), (pace.Left, pace.Next()));
        Assert.Equal(Usual, pace.Left, 1e-9);
        time.Advance(Usual / 4);
        Assert.Equal(Usual / 4, pace.Next(), 1e-9);
        Assert.Equal(Usual * 3 / 4, pace.Left, 1e-9);
    }

    sealed class Window : IWindow
    {
        public Func<bool> Sleep = () => false;
        public readonly List<InputEvent> Events = [];
        public readonly List<string> Pages = [];
        public Vector2 PixelSize => new(540, 960);
        public string Clipboard { get; set; } = "";
        public void Poll(List<InputEvent> into)
        {
            into.AddRange(Events);
            Events.Clear();
        }

        public void Present() { }
        public void Rest(double seconds) { }
        public bool SleepMinimized() => Sleep();
        public void SetTextInput(bool on, Box area) { }
        public void Dispose() { }

        public bool OpenPage(string address)
        {
            Pages.Add(address);
            return true;
        }
    }

    [Fact]
    public void A_minimized_game_ends_when_it_is_told_to()
    {
        Engine.Dispose();
        var naps = 0;
        var window = new Window { Events = { new InputEvent(InputKind.Minimized) } };
        using var engine = new Engine(new EngineSetup { Window = window });
        // Told from outside, while the window itself notices nothing.
        window.Sleep = () =>
        {
            if (++naps == 3) engine.Quit();
            return naps < 100;
        };
        engine.Run();
        Assert.Equal(3, naps);
    }

    [Fact]
    public void Only_pages_of_the_web_reach_the_browser()
    {
        Assert.False(Browser.Open("https://example.org"));
        Engine.Dispose();
        var window = new Window();
        using var engine = new Engine(new EngineSetup { Window = window });
        string[] asked =
        [
            "https://example.org/a?b=1", "HTTP://example.org",
            "file:///bin/sh", "/bin/sh", "javascript:alert(1)", "mailto:a@b.c", "",
        ];
        foreach (var address in asked) Browser.Open(address);
        Assert.Equal(["https://example.org/a?b=1", "http://example.org/"], window.Pages);
    }
}
