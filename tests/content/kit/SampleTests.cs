/*
 * Tests whole screens: how many draw commands each sample takes, and whether Captions.TooLong
 * finds the texts that outgrow their place in some language. Both show their view through
 * KitTest.Show, which steps the engine once before anything is measured.
 */
using static Varnlake.Content.Kit;

namespace Varnlake.Content.Tests;

public class SampleTests : KitTest
{
    /// <summary>
    /// Names rather than samples, so each case is listed under its own name and looked up again in
    /// the test.
    /// </summary>
    public static TheoryData<string> Names => [.. Samples.All.Select(s => s.Name)];

    /// <summary>Without the scene behind it. More means that pieces lie between texts and icons in turn.</summary>
    [Theory, MemberData(nameof(Names))]
    public void A_full_screen_costs_a_handful_of_draws(string name)
    {
        Show(Samples.All.First(s => s.Name == name).Make);
        // The lower bound catches a screen that stays empty.
        Assert.InRange(Engine.View.List.Commands.Length, 2, 24);
    }

    [Fact]
    public void Captions_that_do_not_fit_are_told_with_their_language()
    {
        var folder = Directory.CreateTempSubdirectory("texts-");
        Directory.CreateDirectory(Path.Combine(folder.FullName, "texts"));
        File.WriteAllText(Path.Combine(folder.FullName, "texts", "en.json"), """{ "Go": "Go", "Tip": "Short" }""");
        File.WriteAllText(Path.Combine(folder.FullName, "texts", "ge.json"),
            """{ "Go": "Geschwindigkeitsbegrenzung", "Tip": "Kurz" }""");
        var texts = new Texts(folder.FullName, "texts", typeof(LangData), new Problems());
        // Deleted before the first use, so Texts must have read its files by now.
        folder.Delete(recursive: true);
        // The second one is as wide as its words, and the row that holds them, too.
        foreach (var isInRow in (bool[])[false, true])
        {
            var view = Show(() => View(
                isInRow ? Button<Button>(Hue.Leaf, 240, 112, Across(8, Text("Go", 40).Snug())) : Button(Hue.Leaf, "Go", 240),
                Text("Tip", 40, 300)));
            // Single also proves that "Tip" is not told, which fits in both languages.
            var line = Assert.Single(Captions.TooLong(view, texts));
            Assert.Contains("'Go'", line);
            Assert.Contains("'ge'", line, StringComparison.OrdinalIgnoreCase);
            // Trying the other languages must leave the label with its own text.
            Assert.Equal("Go", view.GetAllBelow<Label>()[0].Text);
        }
    }
}
