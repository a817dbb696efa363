namespace Varnlake.Content;

public enum ModelGroup
{
    /// <summary>Stands on racks.</summary>
    Good,

    /// <summary>A piece of an egg's shell, in the place of its egg.</summary>
    Shell,

    /// <summary>Racks and what belongs to them.</summary>
    Rack,
}

/// <summary>A model by name, ready to be meshed.</summary>
/// <param name="Cells">How many places a good takes on a rack.</param>
public sealed record ModelEntry(string Name, ModelGroup Group, Func<Model> Make, int Cells = 1)
{
    public Facing Facing => Group is ModelGroup.Good or ModelGroup.Shell ? Facing.Away : Facing.Player;

    public Mesh Build() => Mesher.Build(Name, Make(), Facing);
}

/// <summary>Everything that has volume in the game.</summary>
public static class Models
{
    public static IReadOnlyList<ModelEntry> All { get; } =
    [
        Good("drink_1", Drinks.MilkCarton),
        Good("drink_2", Drinks.GreenBottle),
        Good("drink_3", Drinks.Teapot),
        Good("drink_4", Drinks.Mug),
        Good("drink_5", Drinks.Potion),
        Good("drink_6", Drinks.Jug),
        Good("drink_7", Drinks.OrangeJuice),
        Good("drink_8", Drinks.BlueCan),
        Good("drink_9", Drinks.RedCan),
        Good("drink_10", Drinks.JuiceBox),
        Good("drink_11", Drinks.BubbleTea),
        Good("drink_12", Drinks.Coffee),
        Good("drink_13", Drinks.Smoothie),
        Good("drink_14", Drinks.TeaTin),
        Good("drink_15", Drinks.Thermos),
        Good("fruit_1", Fruit.Apple),
        Good("fruit_2", Fruit.Bananas),
        Good("fruit_3", Fruit.Pear),
        Good("fruit_4", Fruit.Pineapple),
        Good("fruit_5", Fruit.Melon),
        Good("fruit_6", Fruit.Cherries),
        Good("fruit_7", Fruit.Grapes),
        Good("fruit_8", Fruit.Lemon),
        Good("fruit_9", Fruit.Strawberry),
        Good("fruit_10", Fruit.Avocado),
        Good("fruit_11", Fruit.Carrot),
        Good("fruit_12", Fruit.Corn),
        Good("fruit_13", Fruit.Aubergine),
        Good("fruit_14", Fruit.Mushroom),
        Good("fruit_15", Fruit.MelonSlice),
        Good("snack_1", Snacks.Crisps),
        Good("snack_2", Snacks.Doughnut),
        Good("snack_3", Snacks.Honey),
        Good("snack_4", Snacks.Cheese),
        Good("snack_5", Snacks.Burger),
        Good("snack_6", Snacks.Popcorn),
        Good("snack_7", Snacks.Cupcake),
        Good("snack_8", Snacks.IceCream),
        Good("snack_9", Snacks.Croissant),
        Good("snack_10", Snacks.Lollipop),
        Good("snack_11", Snacks.Loaf, cells: 2),
        Good("snack_12", Snacks.Pretzel),
        Good("snack_13", Snacks.Sushi),
        Good("snack_14", Snacks.Fries),
        Good("snack_15", Snacks.RollCake, cells: 2),
        Good("cake_1", Snacks.LayerCake, cells: 3),
        Good("toy_1", Toys.Teddy),
        Good("toy_2", Toys.BeachBall),
        Good("toy_3", Toys.Robot),
        Good("toy_4", Toys.Duck),
        Good("toy_5", Toys.Drum),
        Good("toy_6", Toys.Kite),
        Good("toy_7", Toys.Rocket),
        Good("toy_8", Toys.Rings),
        Good("toy_9", Toys.Car, cells: 2),
        Good("toy_10", Toys.Whale, cells: 2),
        Good("toy_11", Toys.Boat),
        Good("toy_12", Toys.SpinningTop),
        Good("toy_13", Toys.Train, cells: 2),
        Good("plant_1", Plants.Cactus),
        Good("plant_2", Plants.Tulip),
        Good("plant_3", Plants.Bonsai),
        Good("plant_4", Plants.Sunflower),
        Good("box_1", Household.CerealBox, cells: 2),
        Good("box_2", Household.ToolBox, cells: 2),
        Good("book_1", Household.Books),
        Good("lamp_1", Household.DeskLamp),
        Good("clock_1", Household.AlarmClock),
        Good("camera_1", Household.Camera),
        Good("shoe_1", Household.Trainer),
        Good("hat_1", Household.StrawHat),
        Good("home_1", Household.Soap),
        Good("home_2", Household.Candle),
        Good("home_3", Household.Umbrella),
        Good("home_4", Household.WateringCan, cells: 2),
        Good("Egg_1", Eggs.Chick),
        .. Shells("Egg_1", Eggs.Zigzag),
        Good("Egg_2", Eggs.Dragon),
        .. Shells("Egg_2", Eggs.Bands),

        .. Rack("base_0", 3),
        .. Rack("base_10", 4),
        .. Rack("base_20", 6),
        Prop("base_30", Racks.SurpriseStall),
        Prop("base_30_awning", () => Racks.Awning(3, "7E4BE0", "A67BF5")),
        Prop("base_30_shutter", () => Racks.Shutter(3)),
    ];

    static readonly Dictionary<string, ModelEntry> byName = All.ToDictionary(m => m.Name);

    public static ModelEntry Find(string name) =>
        byName.TryGetValue(name, out var model) ? model : throw new KeyNotFoundException($"There is no model '{name}'.");

    static ModelEntry Good(string name, Func<Model> make, int cells = 1) => new(name, ModelGroup.Good, make, cells);

    static ModelEntry Prop(string name, Func<Model> make) => new(name, ModelGroup.Rack, make);

    static IEnumerable<ModelEntry> Rack(string name, int cells) =>
    [
        Prop(name, () => Racks.Stall(cells)),
        Prop(name + "_awning", () => Racks.Awning(cells, "F5553F", "FF8E76")),
        Prop(name + "_awning_timed", () => Racks.Awning(cells, "F79A14", "FFC648")),
        Prop(name + "_awning_locked", () => Racks.Awning(cells, "7F8FB2", "A9B7D6")),
        Prop(name + "_shutter", () => Racks.Shutter(cells)),
    ];

    static IEnumerable<ModelEntry> Shells(string egg, Func<Model, Model> paint) =>
        Enumerable.Range(0, Eggs.Shells).Select(i => new ModelEntry($"{egg}_shell_{i + 1}", ModelGroup.Shell, () => Eggs.Shell(i, paint)));
}
