using GameFrame.Debugger;

namespace Varnlake.Tests.Debugging;

public sealed class InformationPageTests : DebuggerTest
{
    readonly Shown shown;

    public InformationPageTests()
    {
        Utility.Converter.ScreenDpi = 96;
        shown = new Node("console").Add(new Shown());
        Engine.Scenes.Keep(shown.Node);
    }

    sealed class Shown : Component, IConsoleHandler
    {
        [NotSaved] public IDebuggerWindow? Page;
        public void OnConsole(IConsoleGui gui) => Page?.OnDraw(gui);
    }

    sealed class Probe(string name) : Asset(name);
    sealed class Crumb() : Asset("crumb");
    sealed class Letter : IReference { public void Clear() { } }
    sealed class Answer : IReference { public void Clear() { } }

    string[] Show(IDebuggerWindow page)
    {
        shown.Page = page;
        return Again();
    }

    string[] Again(string? pressed = null)
    {
        if (pressed != null) Gui.Press(pressed);
        Engine.Step();
        return [.. Texts];
    }

    /// <summary>What stands beside a name.</summary>
    string Value(string name) => Texts.SkipWhile(text => text != name).ElementAt(1);

    [Fact]
    public void Every_page_opens_and_shows_something_whatever_the_game_does()
    {
        Action[] states =
        [
            () => { },
            () => Engine.Input.Press(300, 400),
            () => Engine.Clock.Scale = 0,
            () => Engine.Scenes.Replace("next"),
        ];
        foreach (var change in states)
        {
            change();
            foreach (var (path, page) in InformationPages.Make())
            {
                Assert.True(Show(page) is { Length: >= 3 } texts && texts[0].StartsWith("<b>"), path);
                if (Gui.Items.FirstOrDefault(static item => item.Kind == "button") is { Text: { } sample }) Again(sample);
            }
        }
        Assert.DoesNotContain(Lines.All, static line => line[0] == 'E');
    }

    /// <summary>Testers compare machines row by row: each page has the same ones everywhere, also for what a computer lacks.</summary>
    [Fact]
    public void Every_page_has_all_of_its_rows()
    {
        void Check(int rows, IDebuggerWindow page) => Assert.Equal((page.GetType(), 1 + 2 * rows), (page.GetType(), Show(page).Length));
        Check(26, new EnvironmentInformationWindow());
        Check(46, new GraphicsInformationWindow());
        Check(13, new InputSummaryInformationWindow());
        Check(7, new InputTouchInformationWindow());
        Check(3, new InputAccelerationInformationWindow());
        Check(13, new ProfilerInformationWindow());
        Check(18, new ScreenInformationWindow());
        Check(9, new SceneInformationWindow());
        Check(19, new TimeInformationWindow());
        // Four captions, and a toggle and a button between the first two.
        Assert.Equal(4 + 2 + 2 * (1 + 18 + 9 + 8), Show(new QualityInformationWindow()).Length);
    }

    [Fact]
    public void A_sensor_shows_at_once_that_it_was_switched()
    {
        Show(new InputCompassInformationWindow());
        Assert.DoesNotContain("True Heading", Texts);
        Again("Enable");
        Assert.Equal(("True", "0"), (Value("Enabled"), Value("True Heading")));
        Assert.DoesNotContain("True Heading", Again("Disable"));
        Show(new InputLocationInformationWindow());
        Again("Enable");
        Assert.Equal("Failed", Value("Status"));
    }

    [Fact]
    public void Values_are_read_anew_in_each_frame()
    {
        Show(new TimeInformationWindow());
        foreach (var (scale, text) in new[] { (0, "0 [Pause]"), (0.5f, "0.5 [Slower]"), (1, "1 [Normal]"), (2, "2 [Faster]") })
        {
            Engine.Clock.Scale = scale;
            Again();
            Assert.Equal(text, Value("Time Scale"));
        }
        Show(new InputTouchInformationWindow());
        Assert.Equal(("0", ""), (Value("Touch Count"), Value("Touches")));
        Engine.Input.Press(300, 400);
        Again();
        Again();
        Assert.Equal(("1", "(300.0, 400.0), (0.0, 0.0), (300.0, 400.0), 0, Stationary"), (Value("Touch Count"), Value("Touches")));

        Utility.Converter.ScreenDpi = 440;
        Show(new ScreenInformationWindow());
        Assert.Equal("1080 px / 2.45 in / 6.23 cm", Value("Screen Width"));
        Assert.Equal("Shader Model 4.5", GraphicsInformationWindow.FormatShaderLevel(45));
    }

    [Fact]
    public void The_program_is_told_as_it_is()
    {
        var path = Path.Combine(Engine.Folders.Log, "now.log");
        Log.ToFile(path);
        Show(new PathInformationWindow());
        Log.ToFile("");
        Assert.Equal(path, Value("Console Log Path"));

        Show(new EnvironmentInformationWindow());
        Assert.Matches(@"^\d+\.\d+\.\d+$", Value("Application Version"));
        Assert.Equal(AppInfoManager.Instance.GetVersionName(), Value("Application Version"));
#if !DEBUG
        // What players get has no console to show any of this in.
        Assert.DoesNotContain("ImGui", File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Varnlake.deps.json")));
#endif
    }

    [Fact]
    public void A_sample_of_the_memory_stays_until_the_next_and_marks_twins()
    {
        var probes = Enumerable.Range(0, 302).Select(static i => new Probe(i < 3 ? "p000" : $"p{i:000}")).ToArray();
        Assert.Equal("<b>Please take sample for Probe first.</b>", Show(new RuntimeMemoryInformationWindow(typeof(Probe)))[^1]);
        var texts = Again("Take Sample for Probe");
        Assert.Matches(
            @"^<b>302 Probes \(.+ KB\) obtained at 2030-05-06 10:00:00, while 2 Probes \(.+\) might be duplicated.</b>$", texts[2]);
        // A caption, a button, a line, and the largest 300 below their head.
        Assert.Equal(3 + 3 * 301, texts.Length);
        Assert.Equal(2, texts.Count(static text => text == "<color=yellow>p000</color>"));

        foreach (var probe in probes) probe.Unload();
        Assert.Equal(texts, Again());
        texts = Again("Take Sample for Probe");
        Assert.StartsWith("<b>0 Probes (0 Bytes) obtained", texts[^1]);
    }

    [Fact]
    public void The_summary_counts_by_class_the_largest_first()
    {
        Asset[] assets = [new Crumb(), new Probe("a"), new Probe(new string('b', 10_000))];
        Assert.Equal("<b>Please take sample first.</b>", Show(new RuntimeMemorySummaryWindow())[^1]);
        Again("Take Sample");
        Assert.Equal("2", Value(nameof(Probe)));
        // Others may lie between them: garbage of earlier tests is in memory, too.
        Assert.Equal([nameof(Probe), nameof(Crumb)], Texts.Where(static text => text is nameof(Probe) or nameof(Crumb)));
        foreach (var asset in assets) asset.Unload();
    }

    [Fact]
    public void The_level_of_quality_can_be_chosen_but_there_is_one()
    {
        Show(new QualityInformationWindow());
        const string Expensive = "Apply expensive changes on quality level change.";
        Gui.Press(Expensive);
        Again("Standard");
        Assert.Contains(new ConsoleItem("toggle on", Expensive), Gui.Items);
        Again();
        Assert.Contains(new ConsoleItem("toggle on", Expensive), Gui.Items);
        Assert.Equal("Standard", Value("Current Quality Level"));
    }

    [Fact]
    public void Pools_are_listed_by_module_and_name()
    {
        ReferencePool.ClearAll();
        ReferencePool.Add<Letter>(3);
        ReferencePool.Acquire<Answer>();
        Show(new ReferencePoolInformationWindow());
        string[] counts(string name) => [.. Texts.SkipWhile(text => text != name).Skip(1).Take(6)];
        Assert.Equal(["0", "1", "1", "0", "1", "0"], counts(nameof(Answer)));
        Assert.Equal(nameof(Letter), Texts.SkipWhile(static text => text != nameof(Answer)).ElementAt(7));
        ReferencePool.Acquire<Letter>();
        Again("Show Full Class Name");
        Assert.Equal(["2", "1", "1", "0", "3", "0"], counts(typeof(Letter).FullName!));
        Assert.Contains("<b>Full Class Name</b>", Texts);
        ReferencePool.ClearAll();
        Assert.DoesNotContain(Again(), static text => text.StartsWith("<b>Assembly"));
    }
}
