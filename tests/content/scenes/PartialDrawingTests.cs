namespace Varnlake.Content.Tests;

/// <summary>Only what has changed is drawn. Whatever happens in a level, that has to give the same film as drawing everything.</summary>
[Collection("builder")]
public class PartialDrawingTests
{
    const int Frames = 150, Between = 10;

    [Theory]
    [InlineData("E_1"), InlineData("E_5")]
    public void Nothing_old_is_left_where_things_move(string air)
    {
        Log.ToConsole = false;
        Places.UseGame();
        var (parts, whole) = (Film(air, keeps: true), Film(air, keeps: false));
        for (var i = 0; i < parts.Count; i++)
        {
            var worst = 0;
            for (var at = 0; at < whole[i].Pixels.Length; at++)
                worst = Math.Max(worst, Math.Abs(parts[i].Pixels[at] - whole[i].Pixels[at]));
            Assert.True(worst <= 6, $"Frame {i * Between} is off by {worst}.");
        }
    }

    /// <summary>A full level in which one good is carried about, one turns, one is taken away, and a button pulses.</summary>
    static List<Texture> Film(string air, bool keeps)
    {
        var window = SdlWindow.Offscreen(270, 480);
        var renderer = new GlRenderer(window) { KeepsWhatStays = keeps };
        using var engine = new Engine(new EngineSetup { Window = window, Renderer = renderer, Seed = 1 });
        Scenes.Fill(engine.Scenes.Active, GameScene.Piece.Asset.Read());
        var goods = new LevelSample(Theme.Corner, isFull: true).Front;
        var bars = Canvas.ForScreen().Node.Put(LevelBars.Make).Stretch();
        bars.GetBelow<Button>()!.Node.ScaleTo(1.2f, .5).Endless(backAndForth: true);
        LevelSample.Copy("ClothEffect/" + air, engine.Scenes.Find("backGround")!);
        var film = new List<Texture>();
        for (var frame = 0; frame < Frames; frame++)
        {
            goods[3].LocalPosition = new Vector3(MathF.Sin(frame * .05f), MathF.Cos(frame * .05f), -.5f);
            goods[5].LocalAngles = new Vector3(0, frame * 3, 0);
            goods[8].Active = frame % 40 < 20;
            engine.Step();
            if (frame % Between == 0) film.Add(renderer.Read());
        }
        return film;
    }
}
