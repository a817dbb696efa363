/*
 * Adds rectangles of random size to one ShelfPacker until it refuses, then takes about half of
 * them out, over and over with a fixed seed. Each accepted place is compared with the list of
 * those still held.
 */
namespace Awning.Tests;

public class ShelfPackerTests
{
    [Fact]
    public void Pictures_that_come_and_go_never_overlap_and_leave_all_room_behind()
    {
        const int Side = 256;
        var (chance, packer, placed) = (new Random(5), new ShelfPacker(Side), new List<Slot>());
        for (var i = 0; i < 3000; i++)
        {
            // A refusal is no failure: it only says that room has to be made.
            if (packer.TryAdd(chance.Next(1, 60), chance.Next(1, 60), out var place))
            {
                Assert.True(place is { X: >= 0, Y: >= 0 } && place.X + place.Width <= Side && place.Y + place.Height <= Side);
                Assert.DoesNotContain(placed, other => Overlap(place, other));
                placed.Add(place);
                continue;
            }
            for (var gone = placed.Count / 2; gone > 0; gone--)
            {
                var at = chance.Next(placed.Count);
                packer.Remove(placed[at]);
                placed.RemoveAt(at);
            }
        }
        placed.ForEach(packer.Remove);
        // A square of the full side fits only if the removals gave back all the room.
        Assert.True(packer.TryAdd(Side, Side, out _));
    }

    /// <summary>
    /// Touching edges do not count: X 0 with width 10 and X 10 stay apart, as 10 &lt; 10 is false.
    /// </summary>
    static bool Overlap(Slot a, Slot b) =>
        a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height;
}
