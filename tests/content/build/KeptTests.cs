/*
 * Checks how work is recognized and how its results are kept. Digest.Of must give one string for
 * the same code and inputs, and another for each change tried here; Kept.Bytes must run work only
 * once for each distinct input. The small nested classes are the specimens for the digests, and
 * Count tallies the runs. Kept.Folder is static, so the test that sets it also resets it.
 */
namespace Varnlake.Content.Tests;

/// <summary>Results are kept as long as nothing that they come from has changed.</summary>
[Collection("builder")]
public class KeptTests
{
    // The same work twice, at different places and under other names; then with each kind of change.
    static class First
    {
        public static byte[] Make() => [Help(3)];
        static byte Help(int a) => (byte)(a + "x".Length);
    }

    static class Second
    {
        public static int Unrelated() => 5;
        static byte Aid(int a) => (byte)(a + "x".Length);
        public static byte[] Build() => [Aid(3)];
    }

    static class OtherNumber
    {
        public static byte[] Make() => [Help(4)];
        static byte Help(int a) => (byte)(a + "x".Length);
    }

    static class OtherText
    {
        public static byte[] Make() => [Help(3)];
        static byte Help(int a) => (byte)(a + "xy".Length);
    }

    static class OtherHelp
    {
        public static byte[] Make() => [Help(3)];
        static byte Help(int a) => (byte)(a - "x".Length);
    }

    abstract class Shape { public abstract byte Size { get; } }
    sealed class Small : Shape { public override byte Size => 1; }
    sealed class Large : Shape { public override byte Size => 2; }
    static byte[] Measure(Shape shape) => [shape.Size];

    static string Of(Func<byte[]> work) => Digest.Of(work);

    [Fact]
    public void Only_what_work_does_and_gets_counts()
    {
        Assert.Equal(Of(First.Make), Of(Second.Build));
        // OtherNumber and OtherText both give 5, from 4 + 1 and 3 + 2, and still must differ: a
        // digest goes by the work, not by its result.
        string[] all =
        [
            Of(First.Make), Of(OtherNumber.Make), Of(OtherText.Make), Of(OtherHelp.Make),
            Of(() => Measure(new Small())), Of(() => Measure(new Large())),
        ];
        Assert.Equal(all.Length, all.Distinct().Count());

        // The code is the same at each call, so only the captured value can set these digests
        // apart.
        string With(object given) => Of(() => [(byte)given.GetHashCode()]);
        Func<byte[]> first = First.Make, other = OtherHelp.Make;
        object[] things = [1, 2, 1.5f, "1.5", new[] { 1, 2 }, new[] { 2, 1 }, new List<string> { "a" }, (1, "a"), first, other];
        Assert.Equal(things.Length, things.Select(With).Distinct().Count());
        // Two separate lists with the same content must count as the same input.
        Assert.Equal(With(new List<string> { "a" }), With(new List<string> { "a" }));
        Assert.Throws<InvalidOperationException>(() => With(new MemoryStream()));
    }

    [Fact]
    public void A_result_is_made_once()
    {
        Kept.Folder = Directory.CreateTempSubdirectory("kept-").FullName;
        try
        {
            // The closure captures the number alone, for the tally is static. The second Make(1)
            // has to come from the folder, so three results take two runs.
            byte[] Make(byte number) => Kept.Bytes(() => { Count.Made++; return [number]; });
            Count.Made = 0;
            Assert.Equal([1, 2, 1], new[] { Make(1)[0], Make(2)[0], Make(1)[0] });
            Assert.Equal(2, Count.Made);
        }
        finally
        {
            Directory.Delete(Kept.Folder, recursive: true);
            Kept.Folder = null;
        }
    }

    static class Count { public static int Made; }
}
