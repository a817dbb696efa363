/*
 * Holds the sprites of all atlases to two rules. The first test reads Agreed line by line and has
 * Check compare each named sprite with its agreed size and kind. The second reads the pixels along
 * the border of each sprite's area in its atlas page and wants them almost clear. Both gather
 * their findings in a list and assert at the end, so one run tells all that is wrong.
 */
namespace Varnlake.Content.Tests;

public class SpriteTests : KitTest
{
    /// <summary>
    /// What views and window code count on: an atlas, then its sprites with their size. "N" keeps to it, "S" is stretched to it
    /// and has borders for that.
    /// </summary>
    const string Agreed = """
        useitem: item_2001 item_2001_2 item_2002..2004 item_2006 item_2006_2 item_2007 item_3001..3007 item_4005..4007 240x240N
        success: land_0..29 120x120N cycle_0..2 140x140 SuccessBoxOpen SuccessBox 437x400
        success: ranklistbg 727x132S ranklistbg_Yellow 811x132S
        clear: rank_1..3 72x84N Crown_1..3 64x48
        ahead: InfiniteIcon 64x64N Cross Lightning 180x180N GiftBox 320x320 ItemIcon1..2 44x44N
        ahead: Bottom1..2 1000x420S Item1..2 190x260S Num1..2 80x56S Bg Bg_Hard 940x1100S
        home: Home_on Home_Off Store_on Store_Off Cloth_Off Cloth_on Champion_on Champion_Off phb_on phb_036 110x110N
        home: lv_head lv_box 64x64 slot_red slot_blue 110x110 tab_bar 1080x160S
        home: ev_lightning ev_star ev_race ev_convert ev_chain ev_egg ev_sign ev_step 130x130
        starconvert: lock 110x110 cube_1..4 460x391 dir_1..4 60x60
        obstacle: boxgift_1..3 205x190 slot_green slot_white 980x170S playerred playerblue 273x164 finish 139x170
        staract: Slot_Blue Slot_White Slot_Yellow 1020x130S shine 160x130
        turnament: battleIcon battleIcon_grey 130x130 question 220x220 right_1..3 right_grey 120x120 failslot_1..3 150x150
        ContinuousExchange: Item1..3 900x260N
        store: coin_video 220x200N
        cloth: cloth_0..6 450x450 attach_1..6 160x96 BlindFill_1..9 300x44 clock_idle clock_run num_plate 96x96 no_room 256x200
        theme: widget_1..6 160x96
        PublickBK: Default 64x64
        PublickIcon: Default 64x64
        """;

    [Fact]
    public void Sprites_have_the_sizes_that_views_were_drawn_for()
    {
        var wrong = new List<string>();
        // Names are collected until a size comes, which then holds for all of them. In "home:
        // lv_head lv_box 64x64 slot_red slot_blue 110x110" the first two are checked against 64x64
        // and the next two against 110x110. A line must therefore end with a size, or its last
        // names go unchecked.
        foreach (var line in Agreed.Split('\n').Select(l => l.Trim().Split(' ')))
        {
            var atlas = Atlases.All.First(a => a.Name == line[0].TrimEnd(':'));
            var names = new List<string>();
            // A size has an 'x' and starts with a digit. Names like boxgift_1..3 have an 'x' too,
            // so the digit is what tells them apart.
            foreach (var word in line[1..])
                if (word.Contains('x') && char.IsAsciiDigit(word[0]))
                {
                    foreach (var name in names.SelectMany(Needs.Expand)) Check(atlas, name, word, wrong);
                    names.Clear();
                }
                else names.Add(word);
        }
        Assert.Empty(wrong);
    }

    static void Check(Atlas atlas, string name, string size, List<string> wrong)
    {
        // "727x132S" gives true and the parts 727 and 132. A size without a letter is treated just
        // like one with "N".
        var (isStretched, parts) = (size.EndsWith('S'), size.TrimEnd('N', 'S').Split('x').Select(int.Parse).ToArray());
        if (atlas.Sprites[name] is not { } sprite)
        {
            wrong.Add($"{atlas.Name} has no {name}");
            return;
        }
        var (own, border) = (sprite.Size, sprite.Border);
        // At most one finding for each sprite. The numbers bind only a sprite that keeps to its
        // size; one that is stretched needs borders instead, and these must leave some middle
        // between them in both directions.
        if (!isStretched && own != new Vector2(parts[0], parts[1])) wrong.Add($"{name} is {own}, not {size}");
        else if (isStretched == border.IsNone) wrong.Add($"{name} has {(isStretched ? "no" : "needless")} borders");
        else if (isStretched && (border.Left + border.Right >= own.X || border.Top + border.Bottom >= own.Y))
            wrong.Add($"{name} is all border");
    }

    /// <summary>Whatever reaches the edge of its picture was cut off there, or will bleed into its neighbor.</summary>
    [Fact]
    public void Nothing_is_cut_off_at_the_edge_of_its_picture()
    {
        // Beginnings of names, not whole names: "fill_" excuses each sprite that starts with it.
        string[] fills = ["white", "tab_bar", "tab_light", "shine", "awning_", "fill_", "trail"];
        var cut = new List<string>();
        foreach (var sprite in Atlases.All.SelectMany(a => a.Sprites.Sprites).Where(s => !fills.Any(s.Name.StartsWith)))
        {
            var (x, y, width, height) = ((int)sprite.Area.Min.X, (int)sprite.Area.Min.Y, (int)sprite.Size.X, (int)sprite.Size.Y);
            var (most, page) = (0f, sprite.Texture);
            // First the two outer rows, then the two outer columns; only the strongest alpha of
            // them counts.
            for (var i = 0; i < width; i++)
                most = MathF.Max(most, MathF.Max(page[x + i, y].A, page[x + i, y + height - 1].A));
            for (var i = 0; i < height; i++)
                most = MathF.Max(most, MathF.Max(page[x, y + i].A, page[x + width - 1, y + i].A));
            // A faint trace of smoothing may touch the edge: .10 passes, .20 is told.
            if (most > .12f) cut.Add($"{sprite.Name} {most:0.00}");
        }
        Assert.Empty(cut);
    }
}
