using System.Globalization;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Varnlake.Content;

/// <summary>Takes pictures of whatever is named: of one thing in full size, of many on a sheet.</summary>
static class PicturesCommand
{
    /// <summary>All that one name stands for, and how large each picture of it gets.</summary>
    sealed record Order(string Name, List<Subject> Subjects, int Width, int Height);

    public static int Run(string[] args)
    {
        Places.UseGame();
        var all = Subject.All.ToList();
        var size = Value(args, "--size");
        var orders = args.TakeWhile(a => !a.StartsWith("--")).Select(name => Read(name, all, size)).ToList();
        if (orders.Find(o => o.Subjects.Count == 0) is { } empty) Console.WriteLine($"There is nothing called '{empty.Name}'.");
        if (orders.Count == 0 || orders.Exists(o => o.Subjects.Count == 0))
        {
            var kinds = string.Join(", ", all.Select(s => s.Kind).Distinct());
            Console.WriteLine($"Say what: a name, a name with '*', or one of {kinds}.");
            return 2;
        }
        var folder = Directory.CreateDirectory(Value(args, "--to") ?? Places.Pictures).FullName;
        // Some systems would read 0.5 as five.
        var moments = Value(args, "--at")?.Split(',').Select(at => double.Parse(at, CultureInfo.InvariantCulture)).ToArray() ?? [];
        using var studio = new Studio(orders.Max(o => o.Width), orders.Max(o => o.Height)) { Language = Value(args, "--in") ?? "en" };
        foreach (var order in orders)
        {
            var pictures = order.Subjects.SelectMany(s => studio.Shoot(s, order.Width, order.Height, moments)).ToList();
            var path = Path.Combine(folder, Regex.Replace(order.Name, "[^A-Za-z0-9_]+", "_") + ".png");
            using var file = File.Create(path);
            (pictures.Count == 1 ? pictures[0].Picture : Sheet.Draw(pictures)).Encode(file, SKEncodedImageFormat.Png, 100);
            Console.WriteLine(path);
        }
        return 0;
    }

    static Order Read(string name, List<Subject> all, string? size)
    {
        var found = all.Where(s => Fits(s, name)).ToList();
        var isWhole = found.Exists(s => s.IsWhole);
        var usual = found.Count > 1 ? isWhole ? 270 : 200 : isWhole ? 540 : 640;
        // "800x600", or a width alone.
        var parts = size?.Split('x') ?? [];
        var width = parts.Length > 0 ? int.Parse(parts[0]) : usual;
        return new Order(name, found, width, parts.Length > 1 ? int.Parse(parts[1]) : isWhole ? width * 16 / 9 : width);
    }

    /// <summary>A kind, a whole address or its last part; "*" stands for anything.</summary>
    static bool Fits(Subject subject, string name) =>
        subject.Kind == name
        || Regex.IsMatch(subject.Name, $"(^|/){Regex.Escape(name).Replace("\\*", ".*")}$", RegexOptions.IgnoreCase);

    static string? Value(string[] args, string name) => args.SkipWhile(a => a != name).ElementAtOrDefault(1);
}
