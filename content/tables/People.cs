namespace Varnlake.Content;

/// <summary>Made-up opponents: every name alone, with a number, and with a word before it, as players call themselves.</summary>
static class People
{
    static readonly string[] Names =
        ("Ada Alma Anouk Arlo Aya Bao Bea Benno Bibi Bosse Bruno Carla Caro Chiara Cleo Dana Dario Dilan Dov Edda Elif Emre Enzo "
        + "Esme Fabi Farah Finn Freya Gia Gus Hana Hugo Ida Ilja Ines Iris Ivo Jana Jasper Jin Jola Juno Kai Kaja Kenji Kira "
        + "Lale Lars Leni Lior Lola Luca Luz Maja Malik Marta Mats Mei Mika Mila Nael Nia Nico Noor Nuria Ole Olga Omar Otis "
        + "Pablo Pia Pim Quinn Rafa Remi Rosa Ruben Runa Sami Sena Sol Sora Stella Tao Tara Theo Tilda Timo Uma Vera Vito "
        + "Wanda Wim Xenia Yara Yuki Yves Zara Zeno Zoe").Split(' ');
    static readonly string[] Words = ["Sunny", "Moon", "Cat", "Fox", "Bee", "Happy", "Candy", "Puzzle", "Lucky", "Tiny", "Star"];
    static readonly int[] Numbers = [7, 12, 21, 22, 33, 77, 88, 99];

    public static IEnumerable<PersonNameConfig> All { get; } = Make();

    static List<PersonNameConfig> Make()
    {
        // The same people in every build: saves know them by number.
        var chance = new Random(7);
        var all = Names.Concat(Numbers.SelectMany(number => Names.Select(name => name + number)))
            .Concat(Words.SelectMany(word => Names.Select(name => word + name))).ToArray();
        chance.Shuffle(all);
        // Neighbors, who often stand one below the other, have different flags.
        int[] flags = [.. Enumerable.Range(0, PersonNameConfig.Flags)];
        return
        [
            .. all.Select((name, i) =>
            {
                if (i % flags.Length == 0) chance.Shuffle(flags);
                return new PersonNameConfig { Id = i + 1, Name = name, Area = flags[i % flags.Length] };
            }),
        ];
    }
}
