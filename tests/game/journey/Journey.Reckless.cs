using Varnlake.Content;

namespace Varnlake.Tests.Journeys;

// Somebody who presses whatever there is at any moment, looks away, lets days pass, and ends the program when he likes.
partial class Journey
{
    const double Blink = 1.0 / 30;

    /// <summary>In which anybody who wants to play can do so, and something can be pressed for that.</summary>
    const double LongestWay = 240, LongestPause = 12;

    /// <summary>What was done last.</summary>
    readonly Queue<string> lately = [];
    int acts;

    /// <summary>As if the player had come there.</summary>
    public void BeginAt(int level)
    {
        Player.Level = level;
        StartAgain(isKilled: false);
    }

    /// <summary>Whatever goes wrong meanwhile is among the <see cref="Errors"/>, with the way to it.</summary>
    public void PlayRecklessly(int most)
    {
        BeginWatching();
        while (acts < most)
        {
            for (var some = random.Next(5, 30); some > 0; some--) Act();
            CheckRest();
            ComeToPlay();
        }
    }

    void Did(string what)
    {
        lately.Enqueue(what);
        if (lately.Count > 24) lately.Dequeue();
    }

    void Act()
    {
        acts++;
        switch (random.Next(100))
        {
            case < 44: PressAny(); break;
            case < 49: Press(AnyPoint()); break;
            case < 54: Escape(); break;
            case < 65: PlayWithMouse(random.Next(1, 25)); break;
            case < 70: DragAnything(); break;
            case < 73: LookAway(); break;
            case < 90: Wait(random.NextDouble() * (random.Next(10) == 0 ? 40 : 3)); break;
            case < 91: Speak(); break;
            case < 92: LetTimePass(); break;
            case < 94: EndProgram(); break;
            case < 96: EndLevel(); break;
            default: GoOn(); break;
        }
        // Often the next thing comes before anything has come to rest.
        if (random.Next(3) > 0) Wait(random.NextDouble() * 1.5);
    }

    void Wait(double seconds)
    {
        for (var end = time.Seconds + seconds; time.Seconds < end;) Tick(seconds > 4 ? Frame : Blink);
    }

    void FinishInput()
    {
        while (Engine.Input.IsPlaying) Tick(Blink);
    }

    // ---- the hand

    Vector2 AnyPoint() => new Vector2(random.NextSingle(), random.NextSingle()) * Engine.Screen.Size;

    void PressAny()
    {
        if (Pressable() is not { Count: > 0 } all) return;
        var node = all[random.Next(all.Count)];
        var (at, times) = (MiddleOf(node), random.Next(10) switch { 0 => 2, 1 => 3, _ => 1 });
        Did($"{WindowOf(node)}/{node.Name} x {times}");
        for (; times > 0; times--)
        {
            Press(at);
            Wait(random.NextDouble() * .25);
        }
    }

    void Press(Vector2 at)
    {
        Engine.Input.Click(at.X, at.Y);
        FinishInput();
    }

    void Escape()
    {
        Did("Escape");
        Engine.Input.Type(Key.Escape);
        FinishInput();
    }

    /// <summary>It may end outside of the screen, or be interrupted.</summary>
    void DragAnything()
    {
        Did("drag");
        Engine.Input.Drag(AnyPoint(), AnyPoint() * 1.6f - Engine.Screen.Size * .3f, random.NextDouble() * .6);
        if (random.Next(4) == 0)
        {
            Wait(random.NextDouble() * .4);
            Engine.Input.Push(new InputEvent(InputKind.FocusLost));
        }
        FinishInput();
        Engine.Input.Push(new InputEvent(InputKind.FocusGained));
    }

    void PlayWithMouse(int turns)
    {
        if (!CanPlay()) return;
        Did($"play {turns}");
        var board = BoxContent.Instance!.Board!;
        var mouse = new CarelessPlayer(board, random) { Hand = Drag };
        for (; turns > 0 && board == BoxContent.Instance?.Board && CanPlay() && mouse.GoesOn && mouse.Turn(); turns--)
            Wait(random.NextDouble());
    }

    void Drag(ModelItem good, BoxItem rack)
    {
        Engine.Input.Drag(OnScreen(good.EffectPos), OnScreen(rack.Node.Position), random.NextDouble() * .3);
        FinishInput();
    }

    // ---- the program

    void LookAway()
    {
        var isMinimized = random.Next(2) == 0;
        Did(isMinimized ? "minimize" : "look away");
        Engine.Input.Push(new InputEvent(isMinimized ? InputKind.Minimized : InputKind.FocusLost));
        Wait(random.Next(30));
        Engine.Input.Push(new InputEvent(isMinimized ? InputKind.Restored : InputKind.FocusGained));
    }

    void Speak()
    {
        var languages = Enum.GetValues<ELangType>();
        GameFrameEntry.GetModule<LangModule>().LangType = languages[random.Next(languages.Length)];
        Did($"speak {GameFrameEntry.GetModule<LangModule>().LangType}");
    }

    void LetTimePass()
    {
        var hours = Math.Pow(200, random.NextDouble());
        Did($"{hours:F1} hours");
        time.UtcNow = time.UtcNow.AddHours(hours);
    }

    void EndProgram()
    {
        var (isKilled, had) = (random.Next(2) == 0, Holdings());
        Did(isKilled ? "kill" : "quit");
        isWatching = false;
        if (random.Next(4) == 0) LetTimePass();
        StartAgain(isKilled);
        BeginWatching();
        foreach (var (what, count) in had)
            if (known[what] < count) Find($"{what} were {count} and are {known[what]} after the next start");
    }

    // ---- the level

    void EndLevel()
    {
        if (!CanPlay()) return;
        var isWon = random.Next(3) > 0;
        Did(isWon ? "win" : "lose");
        if (isWon) Game.OnGameSuccess();
        else if (Player.IsChampion) Game.OnChampionFail();
        else if (Player.IsLevelStep) Game.OnStepFail();
        else Game.OnTimeoutFail();
    }

    /// <summary>As everybody does.</summary>
    void GoOn()
    {
        Did("go on");
        looksAt = null;
        // Escape may just have asked whether to leave; the question takes a moment to come.
        Wait(.4);
        if (Pressable().Find(node => node.Name == "btnFalse") is { } stay) Press(MiddleOf(stay));
        for (var some = random.Next(30); some > 0; some--) PlayOn();
    }

    /// <summary>From wherever he is, whoever wants to play can do so soon.</summary>
    void ComeToPlay()
    {
        Did("wants to play");
        var (began, pressed, presses) = (time.Seconds, time.Seconds, 0);
        for (Wait(.7); !CanPlay() || Pressable().Exists(IsInWindow); Wait(.7))
        {
            // Whoever has no lives left gets none without the little film's end.
            for (; Windows.GetUI("LittleShowUI") != null; pressed = time.Seconds) Wait(1);
            if (FindWay(presses) is { } way)
            {
                Did($"{WindowOf(way)}/{way.Name}");
                Press(MiddleOf(way));
                (pressed, presses) = (time.Seconds, presses + 1);
            }
            var isDead = !CanPlay() && time.Seconds - pressed > LongestPause;
            if (!isDead && time.Seconds - began < LongestWay) continue;
            Find(isDead ? "Nothing can be pressed" : "No way into a level");
            EndProgram();
            return;
        }
        PlayWithMouse(random.Next(3, 20));
    }

    /// <summary>Whoever gets nowhere tries something else.</summary>
    Node? FindWay(int presses)
    {
        string[] ways = [.. WaysOn, "btnTrue", "btnReconnect", "btnFalse", "Tog_Main"];
        var all = Pressable().FindAll(IsInWindow);
        var known = random.Next(100) < Math.Min(40, 10 + 2 * presses) ? [] : all.Where(node => ways.Contains(node.Name));
        return known.MinBy(node => Array.IndexOf(ways, node.Name)) ?? all.ElementAtOrDefault(random.Next(Math.Max(1, all.Count)));
    }
}
