namespace Varnlake.Desktop;

/// <summary>The start-up picture of the game, with its name and a button that answers.</summary>
static class FirstScene
{
    public static void Build()
    {
        var canvas = Canvas.ForScreen();
        canvas.Node.Add(new HitTester());
        var toy = canvas.Node.Put(Room);
        Greet(toy.Find("title")!, toy.Find("toy")!);
    }

    static RectNode Room() => new RectNode("room")
    {
        With =
        {
            Show(FirstPictures.Room()),
            new RectNode("awning") { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1), Excess = new(0, 400), With = { Show(FirstPictures.Stall()) } },
            new RectNode("title")
            {
                Anchored = new(0, 450), Size = new(1000, 240),
                With = { new Label("Varnlake") { Font = Font.Title, Size = 186, Style = TextStyle.Toy(Color.Parse("#8C1F38")) } },
            },
            new RectNode("shelf") { Anchored = new(0, -205), Size = new(640, 72), With = { Show(FirstPictures.Shelf()) } },
            new RectNode("toy")
            {
                Anchored = new(0, -176),
                With = { new Node("lean") { LocalScale = new(1080), LocalAngles = new(-8, 0, 0), With = { new Node("rings") { With = { new ModelView { Mesh = RingTower.Build() } } } } } },
            },
            new RectNode("play")
            {
                Anchored = new(0, -420), Size = new(600, 250),
                With =
                {
                    Show(FirstPictures.Tile()), new Button(), new PressMotion(),
                    new RectNode("text") { Anchored = new(0, 8), Size = new(500, 140), With = { new Label("Play") { Font = Font.Title, Size = 92, Style = TextStyle.Toy(Color.Parse("#1C6B30")), TakesHits = false } } },
                },
            },
            new RectNode("words")
            {
                Anchored = new(0, -740), Size = new(1000, 160),
                With = { new Label("Tidy the market, three of a kind at a time\n三个一组，把集市整理好") { Size = 42, Style = TextStyle.Toy(Color.Parse("#7A4208")) } },
            },
        },
    }.Stretch();

    static Image Show(Texture picture) => new() { Sprite = new Sprite(picture.Name, picture) };

    /// <summary>The name drops in, the toy sways.</summary>
    static void Greet(Node title, Node toy)
    {
        title.ScaleFrom(0.6f, 0.45).Ease(Ease.OutBack);
        toy.ScaleFrom(0.2f, 0.5).Ease(Ease.OutBack);
    }
}

/// <summary>A button sinks under the finger, springs back, and clicks.</summary>
sealed class PressMotion : Component, IControlLook
{
    AudioSource? source;

    protected override void OnCreated()
    {
        source = Node.Add(new AudioSource { Clip = Click() });
        Get<Button>()!.Clicked.Add(Hop);
    }

    public void Show(ControlState state)
    {
        Node.StopTweens();
        if (state == ControlState.Pressed)
        {
            source?.Play();
            Node.ScaleTo(0.94f, 0.06);
            return;
        }
        Node.ScaleTo(1, 0.28).Ease(Ease.OutBack);
    }

    void Hop()
    {
        var toy = Node.Parent!.Find("toy/lean/rings")!;
        toy.StopTweens();
        toy.LocalAngles = toy.LocalPosition = Vector3.Zero;
        toy.SpinTo(new Vector3(0, 360, 0), 0.7).Ease(Ease.InOutQuad);
        toy.MoveYTo(0.12f, 0.35).Legs(2, backAndForth: true);
    }

    /// <summary>A short wooden knock.</summary>
    static AudioClip Click()
    {
        var samples = new short[Mixer.Rate / 12];
        for (var i = 0; i < samples.Length; i++)
        {
            var t = i / (float)Mixer.Rate;
            samples[i] = (short)(MathF.Sin(t * MathF.Tau * (620 + 900 * MathF.Exp(-t * 160))) * MathF.Exp(-t * 70) * MathF.Min(1, t * 2000) * 14000);
        }
        return new AudioClip("click", 1, samples);
    }
}
