/*
 * Lists the game's models under their names and makes the mesh of one when asked. The list is put
 * together once, when Models is first used, and at that point an entry is just a name, a group and
 * a delegate; no shape is made yet. Small helpers such as Good, Egg and Rack wrap a function that
 * returns a Model into a Build that passes it to Mesher. Find turns a name into its entry, and
 * Meshes.Of then calls Build and keeps the mesh. Names have to differ across groups, since Find
 * looks at nothing else.
 */
namespace Varnlake.Content.Modelling;

/// <summary>
/// The group settles which way ModelEntry.Facing says a model looks: Good and Shell give
/// Facing.Away, and a group added here gives Facing.Player until that pattern names it as well.
/// Build doesn't read the property. The helpers for goods and shells pass Facing.Away to Mesher
/// themselves, so both places have to change together.
/// </summary>
public enum ModelGroup
{
    /// <summary>Stands on racks.</summary>
    Good,

    /// <summary>A piece of an egg's shell, in the place of its egg.</summary>
    Shell,

    /// <summary>Racks and what belongs to them.</summary>
    Rack,

    /// <summary>Drawn as pictures for the interface.</summary>
    Icon,

    /// <summary>House, trees and the furniture of the shop.</summary>
    Scenery,

    /// <summary>Drifts past the racks in some themes.</summary>
    Ambience,
}

/// <summary>A model by name, ready to be meshed.</summary>
/// <param name="Build">Makes the mesh; takes a part of a second and may run on any thread.</param>
/// <param name="Cells">How many places a good takes on a rack.</param>
/// <param name="Number">Of a good. Levels know it by this number, so it never changes.</param>
public sealed record ModelEntry(string Name, ModelGroup Group, Func<Mesh> Build, int Cells = 1, int Number = 0)
{
    /// <summary>Goods and their shells look along +z, because the game turns them round on the racks.</summary>
    public Facing Facing => Group is ModelGroup.Good or ModelGroup.Shell ? Facing.Away : Facing.Player;
}

/// <summary>Everything that has volume in the game.</summary>
public static class Models
{
    /// <summary>
    /// Made once and kept, which the mesh store relies on: Meshes looks meshes up by entry, and
    /// records are equal only if their Build delegates are. A property that made the list anew at
    /// each call would give new delegates, and the same model would be meshed again. Numbers of
    /// goods run from 1 to 77 without regard to the number in the name: cake_1 is 46, toy_1 is 47.
    /// A new good needs a number that isn't taken, as nothing here checks for doubles. Arms of
    /// chains are named from 1 but made from 0, so chain_3_1 is Chains.Arm(0, 3).
    /// </summary>
    public static IReadOnlyList<ModelEntry> All { get; } =
    [
        Good(1, "drink_1", Drinks.MilkCarton),
        Good(2, "drink_2", Drinks.GreenBottle),
        Good(3, "drink_3", Drinks.Teapot),
        Good(4, "drink_4", Drinks.Mug),
        Good(5, "drink_5", Drinks.Potion),
        Good(6, "drink_6", Drinks.Jug),
        Good(7, "drink_7", Drinks.OrangeJuice),
        Good(8, "drink_8", Drinks.BlueCan),
        Good(9, "drink_9", Drinks.RedCan),
        Good(10, "drink_10", Drinks.JuiceBox),
        Good(11, "drink_11", Drinks.BubbleTea),
        Good(12, "drink_12", Drinks.Coffee),
        Good(13, "drink_13", Drinks.Smoothie),
        Good(14, "drink_14", Drinks.TeaTin),
        Good(15, "drink_15", Drinks.Thermos),
        Good(16, "fruit_1", Fruit.Apple),
        Good(17, "fruit_2", Fruit.Bananas),
        Good(18, "fruit_3", Fruit.Pear),
        Good(19, "fruit_4", Fruit.Pineapple),
        Good(20, "fruit_5", Fruit.Melon),
        Good(21, "fruit_6", Fruit.Cherries),
        Good(22, "fruit_7", Fruit.Grapes),
        Good(23, "fruit_8", Fruit.Lemon),
        Good(24, "fruit_9", Fruit.Strawberry),
        Good(25, "fruit_10", Fruit.Avocado),
        Good(26, "fruit_11", Fruit.Carrot),
        Good(27, "fruit_12", Fruit.Corn),
        Good(28, "fruit_13", Fruit.Aubergine),
        Good(29, "fruit_14", Fruit.Mushroom),
        Good(30, "fruit_15", Fruit.MelonSlice),
        Good(31, "snack_1", Snacks.Crisps),
        Good(32, "snack_2", Snacks.Doughnut),
        Good(33, "snack_3", Snacks.Honey),
        Good(34, "snack_4", Snacks.Cheese),
        Good(35, "snack_5", Snacks.Burger),
        Good(36, "snack_6", Snacks.Popcorn),
        Good(37, "snack_7", Snacks.Cupcake),
        Good(38, "snack_8", Snacks.IceCream),
        Good(39, "snack_9", Snacks.Croissant),
        Good(40, "snack_10", Snacks.Lollipop),
        Good(41, "snack_11", Snacks.Loaf, cells: 2),
        Good(42, "snack_12", Snacks.Pretzel),
        Good(43, "snack_13", Snacks.Sushi),
        Good(44, "snack_14", Snacks.Fries),
        Good(45, "snack_15", Snacks.RollCake, cells: 2),
        Good(46, "cake_1", Snacks.LayerCake, cells: 3),
        Good(47, "toy_1", Toys.Teddy),
        Good(48, "toy_2", Toys.BeachBall),
        Good(49, "toy_3", Toys.Robot),
        Good(50, "toy_4", Toys.Duck),
        Good(51, "toy_5", Toys.Drum),
        Good(52, "toy_6", Toys.Kite),
        Good(53, "toy_7", Toys.Rocket),
        Good(54, "toy_8", Toys.Rings),
        Good(55, "toy_9", Toys.Car, cells: 2),
        Good(56, "toy_10", Toys.Whale, cells: 2),
        Good(57, "toy_11", Toys.Boat),
        Good(58, "toy_12", Toys.SpinningTop),
        Good(59, "toy_13", Toys.Train, cells: 2),
        Good(60, "plant_1", Plants.Cactus),
        Good(61, "plant_2", Plants.Tulip),
        Good(62, "plant_3", Plants.Bonsai),
        Good(63, "plant_4", Plants.Sunflower),
        Good(64, "box_1", Household.CerealBox, cells: 2),
        Good(65, "box_2", Household.ToolBox, cells: 2),
        Good(66, "book_1", Household.Books),
        Good(67, "lamp_1", Household.DeskLamp),
        Good(68, "clock_1", Household.AlarmClock),
        Good(69, "camera_1", Household.Camera),
        Good(70, "shoe_1", Household.Trainer),
        Good(71, "hat_1", Household.StrawHat),
        Good(72, "home_1", Household.Soap),
        Good(73, "home_2", Household.Candle),
        Good(74, "home_3", Household.Umbrella),
        Good(75, "home_4", Household.WateringCan, cells: 2),
        .. Egg(76, "Egg_1", Eggs.Chick, Eggs.Zigzag),
        .. Egg(77, "Egg_2", Eggs.Dragon, Eggs.Bands),

        .. Rack("base_0", 3),
        .. Rack("base_10", 4),
        .. Rack("base_20", 6),
        Prop("base_30", Racks.SurpriseStall),
        Prop("base_30_awning", () => Racks.Awning(3, "7E4BE0", "A67BF5")),
        Prop("base_30_shutter", () => Racks.Shutter(3)),

        .. from cells in (int[])[3, 4, 6]
           from i in Enumerable.Range(0, Chains.Count)
           select Prop($"chain_{cells}_{i + 1}", () => Chains.Arm(i, cells)),
        Prop("chain_shard", Chains.Shard),
        Prop("chain_lock", Chains.Lock),
        Prop("question_plate", Signs.QuestionPlate),
        Prop("magnet", () => Boosters.Magnet(0).Turn(0).Resize(6)),

        Icon("coin", Treasure.Coin),
        Icon("coins", Treasure.Coins),
        Icon("chest_gold", () => Treasure.Chest(Treasure.Metal.Gold, open: false)),
        Icon("chest_silver", () => Treasure.Chest(Treasure.Metal.Silver, open: false)),
        Icon("chest_wood", () => Treasure.Chest(Treasure.Metal.Wood, open: false)),
        Icon("chest_gold_open", () => Treasure.Chest(Treasure.Metal.Gold, open: true)),
        Icon("chest_silver_open", () => Treasure.Chest(Treasure.Metal.Silver, open: true)),
        Icon("chest_wood_open", () => Treasure.Chest(Treasure.Metal.Wood, open: true)),
        Icon("prize_box", () => Treasure.PrizeBox(open: false)),
        Icon("prize_box_open", () => Treasure.PrizeBox(open: true)),
        Icon("star_chest", () => Treasure.StarChest(open: false)),
        Icon("star_chest_open", () => Treasure.StarChest(open: true)),
        Icon("gift", Treasure.Gift),
        Icon("gifts_linked", Treasure.LinkedGifts),
        Icon("piggy_bank", () => Treasure.PiggyBank(Treasure.Pig.Hungry)),
        Icon("piggy_bank_full", () => Treasure.PiggyBank(Treasure.Pig.Full)),
        Icon("piggy_bank_glass", () => Treasure.PiggyBank(Treasure.Pig.Glass)),
        Icon("piggy_bank_golden", () => Treasure.PiggyBank(Treasure.Pig.Golden)),
        Icon("egg_basket", Treasure.EggBasket),
        Icon("egg", () => Eggs.Zigzag(new Model().Add(Eggs.Whole, Finish.Vinyl("FFFFFF"))).Turn(0)),

        Icon("star", Awards.Star),
        Icon("star_empty", Awards.EmptyStar),
        Icon("twin_stars", Awards.TwinStars),
        Icon("star_track", Awards.StarTrack),
        Icon("star_exchange", Awards.StarExchange),
        Icon("medal_1", () => Awards.Medal(1)),
        Icon("medal_2", () => Awards.Medal(2)),
        Icon("medal_3", () => Awards.Medal(3)),
        Icon("crown_1", () => Awards.Crown(1)),
        Icon("crown_2", () => Awards.Crown(2)),
        Icon("crown_3", () => Awards.Crown(3)),
        Icon("cup", Awards.Cup),
        Icon("podium", Awards.Podium),
        Icon("flag_chequered", Awards.ChequeredFlag),
        Icon("race", Awards.Race),
        Icon("race_car_red", () => Awards.RaceCar("D8203A", "FF6F55")),
        Icon("race_car_blue", () => Awards.RaceCar("1E6FD8", "5CB6FF")),

        Icon("bulb", Boosters.Bulb),
        Icon("shuffle", Boosters.Shuffle),
        Icon("snowflake", Boosters.Snowflake),
        Icon("wand", Boosters.Wand),
        Icon("magnet_icon", () => Boosters.Magnet(-28)),
        Icon("clock", Boosters.Clock),
        Icon("clock_idle", Boosters.IdleClock),
        Icon("clock_plus", Boosters.ClockPlus),
        Icon("clock_flame", Boosters.FlameClock),
        Icon("flame", Boosters.Flame),
        Icon("hourglass", Boosters.Hourglass),
        Icon("bolt", Boosters.Bolt),

        Icon("heart", Signs.Heart),
        Icon("heart_endless", Signs.EndlessHeart),
        Icon("heart_broken", Signs.BrokenHeart),
        Icon("key", Signs.Key),
        Icon("padlock", () => Signs.Padlock(keyhole: true)),
        Icon("gear", Signs.Gear),
        Icon("speaker", Signs.Speaker),
        Icon("calendar", Signs.Calendar),
        Icon("paint_roller", Signs.PaintRoller),
        Icon("footprints", Signs.Footprints),
        Icon("brooms", Signs.Brooms),
        Icon("hand", Signs.Hand),
        Icon("pennants", Signs.Pennants), Icon("marquee", Signs.Marquee),
        Icon("leaf", Signs.GreenLeaf),
        Icon("lolly", Signs.SmallLolly),

        Scenery("house", () => Village.House("4FB03E", "86DA5C")),
        Scenery("house_2", Village.SnowyHouse),
        Scenery("house_3", () => Village.House("74BE9C", "C6F0DC")),
        Scenery("house_4", () => Village.House("D8A55C", "FFE6B4")),
        Scenery("house_5", () => Village.House("2E3A72", "54609E")),
        Scenery("house_6", () => Village.House("C8742A", "F8C060")),
        Scenery("tree_1", Village.RoundTree),
        Scenery("tree_2", Village.PineTree),
        Scenery("tree_3", Village.BlossomTree),
        Scenery("tree_4", Village.Palm),
        Scenery("tree_5", Village.SnowyPine),
        Scenery("tree_6", Village.MapleTree),
        Scenery("tree_7", Village.GoldenBirch),
        Scenery("bush", () => Village.Bush("2A9458", "9BE866")),
        Scenery("bush_2", () => Village.Bush("4FA8AE", "FFFFFF")),
        Scenery("bush_3", () => Village.Bush("C24E96", "FFC0DE")),
        Scenery("bush_4", () => Village.Bush("7E9A3C", "F2E48E")),
        Scenery("bush_5", () => Village.Bush("2A3F6E", "5E86A8")),
        Scenery("bush_6", Village.RoseBush),
        Scenery("bush_7", () => Village.Bush("8E2A3C", "F2745A")),
        Scenery("mill", Village.Mill),
        Scenery("pumpkin", Village.Pumpkin),
        Scenery("shop_display", Village.ShopDisplay),

        Ambient("gull", Ambience.Gull),
        Ambient("snow_1", Ambience.SnowCrystal),
        Ambient("snow_2", Ambience.SnowBall),
        Ambient("sweet_1", () => Ambience.WrappedSweet("E82A6A", "FF86AE")),
        Ambient("sweet_2", () => Ambience.WrappedSweet("1E9BDC", "7CDCFF")),
        Ambient("sweet_3", Ambience.GummyHeart),
        Ambient("butterfly_1", () => Ambience.Butterfly("E8701A", "FFC04A")),
        Ambient("butterfly_2", () => Ambience.Butterfly("6B42D8", "B99AFF")),
        Ambient("lantern_1", () => Ambience.RoundLantern("F2451E", "FFB04A")),
        Ambient("lantern_2", () => Ambience.LongLantern("F7931A", "FFE27A")),
        Ambient("leaf_1", () => Ambience.MapleLeaf("D8421E", "FF8A3C")),
        Ambient("leaf_2", () => Ambience.MapleLeaf("F0921A", "FFD04A")),
    ];

    /// <summary>
    /// Has to stay below All: static initializers run from top to bottom, and above it this one
    /// would find null and make the whole class fail on first use. A lookup takes two entries of
    /// the same name without complaint, where a dictionary would throw while the class is being set
    /// up. So a doubled name stops just the calls that ask for it.
    /// </summary>
    static readonly ILookup<string, ModelEntry> ByName = All.ToLookup(m => m.Name);

    /// <summary>
    /// Gives the very entry that stands in All, so repeated calls lead Meshes to the same stored
    /// mesh. A lookup answers an unknown name with an empty sequence instead of throwing, which is
    /// how the empty case is reached. Upper and lower case count: "Egg_1" is found, "egg_1" is not.
    /// </summary>
    public static ModelEntry Find(string name) => ByName[name].ToList() switch
    {
        [var model] => model,
        [] => throw new ContentException($"There is no model '{name}'."),
        _ => throw new ContentException($"Two models are called '{name}'."),
    };

    /// <summary>
    /// For models that need no facing, centering or limit of their own; Mesher's defaults apply.
    /// The call to make stands inside the lambda, so the shape is worked out when Build runs and
    /// again at each further call. Whoever needs the mesh more than once should go through Meshes.
    /// BuildCache wants a result to depend on nothing but what was captured, so make must not read
    /// anything that changes while the program runs.
    /// </summary>
    static ModelEntry Entry(string name, ModelGroup group, Func<Model> make) =>
        new(name, group, () => Mesher.Build(name, make()));

    /// <summary>
    /// Wider goods get a higher limit: 4000 for one cell, 5000 for two as with the loaf, 6000 for
    /// the three of the layer cake. Facing.Away has to agree with what ModelEntry.Facing says of
    /// goods.
    /// </summary>
    static ModelEntry Good(int number, string name, Func<Model> make, int cells = 1) =>
        new(name, ModelGroup.Good, () => Mesher.Build(name, make(), Facing.Away, centered: true, most: 3000 + 1000 * cells),
            cells, number);

    // Body and shell share one place, so neither is centered.
    static IEnumerable<ModelEntry> Egg(int number, string name, Func<Model> body, Func<Model, Model> paint) =>
    [
        new(name, ModelGroup.Good, () => Mesher.Build(name, body(), Facing.Away), Number: number),
        // To be looked at: no crack shows.
        new(name + Eggs.Unbroken, ModelGroup.Icon,
            () => Mesher.Build(name + Eggs.Unbroken, Eggs.Shell(paint), Facing.Away)),
        .. Enumerable.Range(0, Eggs.Shells).Select(i =>
        {
            // Named from 1 while i starts at 0: the pieces of Egg_1 are Egg_1_shell_1,
            // Egg_1_shell_2 and so on, up to Eggs.Shells. They keep the number 0, as does the
            // unbroken egg, so the egg's own number belongs to its body alone.
            var shell = $"{name}_shell_{i + 1}";
            // The first piece is made from the same Eggs.Shell as the unbroken egg, but with a
            // limit of 3000; the later ones are rings with 1300. The choice is made when Build
            // runs, and i is still right by then because each call of the lambda in Select has its
            // own.
            return new ModelEntry(shell, ModelGroup.Shell, () => i == 0
                ? Mesher.Build(shell, Eggs.Shell(paint), Facing.Away, most: 3000)
                : Mesher.Build(shell, Eggs.Ring(i, paint), Facing.Away, most: 1300));
        }),
    ];

    /// <summary>
    /// Also takes what isn't a rack itself, such as the arms of chains, the question plate and the
    /// magnet. They share the group and thereby Facing.Player.
    /// </summary>
    static ModelEntry Prop(string name, Func<Model> make) => Entry(name, ModelGroup.Rack, make);

    /// <summary>
    /// Six models for one width, their names built on the first: Rack("base_0", 3) gives base_0,
    /// base_0_awning, base_0_awning_chosen and so on to base_0_shutter. A new ending here appears
    /// for base_0, base_10 and base_20 at once, but not for base_30, whose three models are written
    /// out in All. The widths of the chains stand in an array of their own there, so a width added
    /// here has to be added to it too if chains are to fit.
    /// </summary>
    static IEnumerable<ModelEntry> Rack(string name, int cells) =>
    [
        Prop(name, () => Racks.Stall(cells)),
        Prop(name + "_awning", () => Racks.Awning(cells, "F5553F", "FF8E76")),
        Prop(name + "_awning_chosen", () => Racks.ChosenAwning(cells)),
        Prop(name + "_awning_timed", () => Racks.Awning(cells, "F79A14", "FFC648")),
        Prop(name + "_awning_locked", () => Racks.Awning(cells, "7F8FB2", "A9B7D6")),
        Prop(name + "_shutter", () => Racks.Shutter(cells)),
    ];

    /// <summary>
    /// An icon can't share its name with a prop of the same shape, which is why the magnet is there
    /// as magnet and as magnet_icon.
    /// </summary>
    static ModelEntry Icon(string name, Func<Model> make) => Entry(name, ModelGroup.Icon, make);

    /// <summary>
    /// Where looks come in several kinds, the first may have no number: there is house and house_2,
    /// but Find throws for house_1. Trees do start at tree_1.
    /// </summary>
    static ModelEntry Scenery(string name, Func<Model> make) => Entry(name, ModelGroup.Scenery, make);

    /// <summary>
    /// Its name differs from the group's for a reason: a method called Ambience would hide the
    /// class of that name inside Models, and Ambience.Gull in the list would no longer compile.
    /// </summary>
    static ModelEntry Ambient(string name, Func<Model> make) => Entry(name, ModelGroup.Ambience, make);
}
