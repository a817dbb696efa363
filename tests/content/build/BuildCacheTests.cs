namespace Varnlake.Content.Tests;

/// <summary>Results are kept as long as nothing that they come from has changed.</summary>
[Collection("builder")]
public class BuildCacheTests
{
    abstract class Shape { public abstract byte Size { get; } }
    sealed class Small : Shape { public override byte Size => 1; }
    sealed class Large : Shape { public override byte Size => 2; }
    static byte[] Measure<T>() where T : Shape, new() => [new T().Size];
    static byte[] Other() => [1];
    sealed record Crate(int Fruits);

    static string Of(Func<byte[]> work) => Digest.Of(work);
    static string With(object given) => Of(() => [(byte)given.GetHashCode()]);

    [Fact]
    public void Other_work_and_other_things_given_are_told_apart()
    {
        string[] all = [Of(Other), Of(Measure<Small>), Of(Measure<Large>), Of(() => [1]), Of(() => [1])];
        Assert.Equal(all.Length, all.Distinct().Count());
        Assert.Equal(Of(Other), Of(Other));

        Func<byte[]> first = Measure<Small>, other = Other;
        object[] things =
        [
            1, 2, 1.5f, "1.5", new[] { 1, 2 }, new[] { 2, 1 }, new List<string> { "a" }, (1, "a"), first, other,
            new Small(), new Large(), new[] { new Crate(1) }, new[] { new Crate(2) },
            (new[] { 1, 2 }, new[] { 3 }), (new[] { 1 }, new[] { 2, 3 }),
        ];
        Assert.Equal(things.Length, things.Select(With).Distinct().Count());
        Assert.Equal(With(new List<string> { "a" }), With(new List<string> { "a" }));
        Assert.Throws<InvalidOperationException>(() => With(new MemoryStream()));
    }

    [Fact]
    public void A_project_is_as_old_as_the_youngest_that_it_uses()
    {
        string Number(Type type) => type.Module.ModuleVersionId.ToString();
        var art = CodeVersion.Of(typeof(Sketch).Assembly);
        Assert.All([typeof(Sketch), typeof(Model), typeof(Engine), typeof(SkiaSharp.SKPath)], used => Assert.Contains(Number(used), art));
        // Views and the game change every day; no picture is drawn anew for them.
        Assert.All([typeof(Kit), typeof(GameEntry)], above => Assert.DoesNotContain(Number(above), art));
    }

    [Fact]
    public void A_result_is_made_once()
    {
        BuildCache.Folder = Directory.CreateTempSubdirectory("kept-").FullName;
        try
        {
            byte[] Make(byte number) => BuildCache.Bytes(() => { Count.Made++; return [number]; });
            Count.Made = 0;
            Assert.Equal([1, 2, 1], new[] { Make(1)[0], Make(2)[0], Make(1)[0] });
            Assert.Equal(2, Count.Made);
            foreach (var file in Directory.GetFiles(BuildCache.Folder)) File.WriteAllBytes(file, []);
            Assert.Equal([2, 2], new[] { Make(2)[0], Make(2)[0] });
            Assert.Equal(3, Count.Made);
        }
        finally
        {
            Directory.Delete(BuildCache.Folder, recursive: true);
            BuildCache.Folder = null;
        }
    }

    static class Count { public static int Made; }
}
