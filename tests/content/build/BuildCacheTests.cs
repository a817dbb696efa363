namespace Varnlake.Content.Tests;

/// <summary>Results are kept as long as nothing that they come from has changed.</summary>
[Collection("builder")]
public class BuildCacheTests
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
    static byte[] MeasureNew<T>() where T : Shape, new() => Measure(new T());

    // Enumerations of one name in two programs.
    static class Before { public enum Fruit { Pear } }
    static class After { public enum Fruit { Peach } }
    sealed record Crate(int Fruits);

    // Fields of a class are filled one after the other.
    static class Colors
    {
        static readonly string Red = string.Concat("r", "ed");
        public static byte[] Make() => [(byte)Red.Length];
    }

    static class MoreColors
    {
        static readonly string Blue = string.Concat("bl", "ue"), Red = string.Concat("r", "ed");
        public static byte[] Make() => [(byte)Red.Length];
        public static int Unrelated() => Blue.Length;
    }

    static class OtherColors
    {
        static readonly string Red = string.Concat("re", "d");
        public static byte[] Make() => [(byte)Red.Length];
    }

    // The compiler numbers the places where it keeps methods.
    static class OneMethodKept
    {
        static int Same(int a) => a;
        public static byte[] Make() => [(byte)new[] { 1 }.Sum(Same)];
    }

    static class TwoMethodsKept
    {
        static int Other(int a) => a + 1;
        static int Same(int a) => a;
        public static int Unrelated() => new[] { 1 }.Sum(Other);
        public static byte[] Make() => [(byte)new[] { 1 }.Sum(Same)];
    }

    static string Of(Func<byte[]> work) => Digest.Of(work);

    [Fact]
    public void Only_what_work_does_and_gets_counts()
    {
        Assert.Equal(Of(First.Make), Of(Second.Build));
        Assert.Equal(Of(OneMethodKept.Make), Of(TwoMethodsKept.Make));
        Assert.Equal(Of(Colors.Make), Of(MoreColors.Make));
        Assert.Equal(Of(() => [(byte)Before.Fruit.Pear]), Of(() => [(byte)After.Fruit.Peach]));
        string[] all =
        [
            Of(First.Make), Of(OtherNumber.Make), Of(OtherText.Make), Of(OtherHelp.Make),
            Of(() => Measure(new Small())), Of(() => Measure(new Large())), Of(MeasureNew<Small>), Of(MeasureNew<Large>),
            Of(Colors.Make), Of(OtherColors.Make),
            Of(() => [(byte)$"{Before.Fruit.Pear}".Length]), Of(() => [(byte)$"{After.Fruit.Peach}".Length]),
        ];
        Assert.Equal(all.Length, all.Distinct().Count());

        string With(object given) => Of(() => [(byte)given.GetHashCode()]);
        Func<byte[]> first = First.Make, other = OtherHelp.Make;
        object[] things =
        [
            1, 2, 1.5f, "1.5", new[] { 1, 2 }, new[] { 2, 1 }, new List<string> { "a" }, (1, "a"), first, other,
            new Small(), new Large(), new[] { new Crate(1) }, new[] { new Crate(2) },
            (new[] { 1, 2 }, new[] { 3 }), (new[] { 1 }, new[] { 2, 3 }),
        ];
        Assert.Equal(things.Length, things.Select(With).Distinct().Count());
        Assert.Equal(With(new List<string> { "a" }), With(new List<string> { "a" }));
        Assert.Throws<InvalidOperationException>(() => With(new MemoryStream()));
        Assert.Throws<InvalidOperationException>(() => Of(() => File.ReadAllBytes("picture.png")));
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
