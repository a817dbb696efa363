namespace Varnlake.Content;

/// <summary>Music of the hard levels: the same shop, five minutes before it closes.</summary>
/// <remarks>
/// The falling call of the corner shop, now in A minor, over a bass that walks in threes and a clap that
/// holds it together. Bars 17 to 20 take a breath, 21 to 24 wind it up again. Then all comes once more with other tunes, as hard
/// levels last for minutes.
/// </remarks>
static class RushHour
{
    static readonly Score Score = new(beatsPerMinute: 125, bars: 64, swing: 0.52);

    const string Harmony = """
        Am | G | F  | Em7 | Am | G  | F    | G      |
        Am | C | F  | G   | Am | C  | Dm7  | Em7    |
        F  | G | Am | C   | F  | G  | Em7  | Em7    |
        Am | G | F  | Em7 | F  | G  | Am G | F Em7  |
        """;

    public static Tape bgm_2() => MixingDesk.Master(MixingDesk.Mix(Score,
        new(() => Ukulele(seed: 1, pan: -0.6), -26, Room: 0.15, From: 200),
        new(() => Ukulele(seed: 2, pan: 0.6), -26, Room: 0.15, From: 200),
        new(Marimba, -21, Room: 0.25, From: 120),
        new(MusicBox, -29, Room: 0.5),
        new(Bass, -19.5, Room: 0.03),
        new(Pad, -32, Room: 0.4, From: 120),
        new(Kick, -22.5, Room: 0.03),
        new(Claps, -25.5, Room: 0.35),
        new(Shaker, -34, Room: 0.1),
        new(Blocks, -31, Room: 0.4)));

    static Tape Ukulele(int seed, double pan) => Score.Strum(Harmony, """
        D . . d . . D . | % | % | D . . d . D d u | x d x d x d x d | % | % | x d x d x d d u |
        x d x d x d x d | % | % | x d x d x d d u | x d x d x d x d | % | % | D . x d D . x d |
        D . . . . . . . | % | % | % | D . . d . . D . | % | D . d . D . d . | D d d d D d D D |
        x d x d x d x d | % | % | x d x d x d d u | x d x d x d x d | % | D . x d D . x d | D . x d D . D . |
        """, seed, pan);

    static Tape Marimba() => Score.Play(Instruments.Marimba, """
        _ | _ | _ | . . . . . . E4, G4, |
        C5 . A4 E4 . . A4 .     | B4 . G4 D4 . . G4 .     | A4 . F4 C4 . . F4 .     | G4 . . D4 . G4 B4 .      |
        E5 . D5, C5 . A4 . B4,  | C5 . . G4 . . C5, D5,   | C5 . B4, A4 . F4 . A4,  | B4 . . D5 . . G4 .       |
        E5 . D5, C5 . A4 . B4,  | C5 . . E5 . . G5, .     | F5 . E5, D5 . A4 . D5,  | E5! . B4 G4 E4 . _ .     |
        A4, . C5, . F4, . C5, . | B4, . D5, . G4, . D5, . | C5, . E5, . A4, . E5, . | C5, . E5, . G4, . E5, .  |
        F4 A4, C5 A4, F4 A4, C5 A4, | G4 B4, D5 B4, G4 B4, D5 B4, | E4 G4, B4 G4, E4 G4, B4 G4, | E4 G4 B4 D5 E4! G4! B4! D5! |
        E4+C5 . A4 E4 . A4, C5 . | G4+B4 . G4 D4 . G4, B4 . | C4+A4 . F4 C4 . F4, A4 . | G4+B4 . . D4 . G4 B4 . |
        A4 . C5, F5 . E5, C5 .   | B4 . D5, G5 . F5, D5 .   | C5 . E5 . D5 . B4 .        | A4 . C5 . B4! . _ .        |
        E4+C5 . . E4+C5 . . A4, . | D4+B4 . . D4+B4 . . G4, . | C4+A4 . . C4+A4 . . F4, . | D4+G4 . . B4 . D5 E5 .     |
        A4 . . C5 . E5, . D5,   | B4 . . D5 . G5, . F5,   | A4 . . C5 . F5, . E5,    | D5 . B4 . G4 . B4, D5,     |
        C5 E5, . A4 . . C5 .    | E5 G5, . C5 . . E5 .    | F5 . E5 C5 . A4 . .      | G4 . B4 D5 . G5 . .        |
        E5 . C5, A4 . C5, E5 .  | G5 . E5, C5 . E5, G5 .  | F5 D5, A4 . F5 D5, A4 .  | E5! . D5 B4 . G4 _ .       |
        _                       | _                       | . . . . E4, A4, C5, E5,  | G5, . E5, . C5, . G4, .    |
        A4 . C5, A4 F5 . C5, .  | B4 . D5, B4 G5 . D5, .  | B4 E4, B4 E4, D5 E4, D5 E4, | E5 B4, E5 B4, G5! E5! D5! B4! |
        C5 . . E5 . D5 C5 .     | B4 . . D5 . C5 B4 .     | A4 . . C5 . B4 A4 .      | G4 . . B4 . A4 G4 .        |
        A4+C5 . F4, . A4+C5 . E5 . | B4+D5 . G4, . B4+D5 . F5 . | E5 . C5 . D5 . G4 .  | F4+C5 . A4 . G4+B4! . _ .  |
        """, seed: 3, loose: 0.003);

    static Tape MusicBox() => Score.Play(Instruments.MusicBox, """
        _ | _ | _ | _ | _ | _ | _ | . . . . D6, . B5, . |
        _ | . . . . G6, . E6, . | _ | . . . . D6, B5, G5, . | _ | . . . . G6, . E6, . | _ | . . B5 . E6 . . . |
        A5 . . C6 . . F6, . | B5 . . D6 . . G6, . | C6 . . E6 . . A6, . | E6 . . C6 . . G6, . | _ | _ | _ | . . . . E6, . G6, . |
        _ | . . . . D6, . B5, . | _ | . . . . E6, D6, B5, . | A5 . C6 . F6 . . . | B5 . D6 . G6 . . . | _ | . . . . . . E6, . |
        E6, . . . C6, . . . | D6, . . . B5, . . . | C6, . . . A5, . . . | B5, . . . . . . . | _ | _ | _ | . . G5, B5, D6, . G6, . |
        _ | _ | . . . . C6, . F6, . | _ | . . . . E6, . A5, . | _ | . . . . F6, D6, A5, . | _ |
        C6 . A5 . F6 . . C6, | D6 . B5 . G6 . . D6, | E6 . C6 . A6 . . . | G6 . E6 . C6 . . . | _ | _ | _ | . . . . . . G6, . |
        . . . . A5, . E6, . | _ | . . . . F6, . C6, . | _ | . . F6, . . . C6, . | . . G6, . . . D6, . | E6 . . . D6 . . . | C6 . . . B5 . . . |
        """, seed: 4, pan: 0.25, loose: 0.003);

    static Tape Bass() => Score.Play(Instruments.Bass, """
        A2 . . A2 . . E3 .   | G2 . . G2 . . D3 .   | F2 . . F2 . . C3 .   | E2 . . E2 . . B2, G2, |
        A2 . . A2 . . E3 .   | G2 . . G2 . . D3 .   | F2 . . F2 . . C3 .   | G2 . . G2 . B2, D3 .  |
        A2 . . A2 . A3, E3 . | C3 . . C3 . . G2 .   | F2 . . F2 . F3, C3 . | G2 . . G2 . B2, D3 .  |
        A2 . . A2 . A3, E3 . | C3 . . C3 . . G2 .   | D3 . . D3 . . A2 .   | E2 . . E2 E2 . _ .    |
        F2 . . . . . . .     | G2 . . . . . . .     | A2 . . . . . . .     | C3 . . . . . . .      |
        F2 . F2, . F2 . F2, . | G2 . G2, . G2 . G2, . | E2 . E2, . E2 . E2, . | E2 E2, E2 E2, E2 G2 A2 B2 |
        A2 . . A2 . A3, E3 . | G2 . . G2 . G3, D3 . | F2 . . F2 . F3, C3 . | E2 . . E2 . B2, G2 .  |
        F2 . . F2 . F3, C3 . | G2 . . G2 . G3, D3 . | A2 . . . G2 . . .    | F2 . . . E2 . _ G2,   |
        """, seed: 5, loose: 0.003);

    static Tape Pad() => Score.Play(Winds.Pad, """
        _ | _ | _ | _ | _ | _ | _ | _ |
        A3+C4+E4 | G3+C4+E4 | A3+C4+F4 | G3+B3+D4 | A3+C4+E4 | G3+C4+E4 | A3+D4+F4 | G3+B3+E4 _ |
        A3+C4+F4 | B3+D4+G4 | A3+C4+E4 | G3+C4+E4 | A3+C4+F4 | B3+D4+G4 | G3+B3+E4 | B3+D4+G4 _ |
        A3+C4+E4 | G3+B3+D4 | A3+C4+F4 | G3+B3+E4 | A3+C4+F4 | B3+D4+G4 | A3+E4 B3+D4 | A3+C4 _ |
        """, seed: 6, loose: 0);

    static Tape Kick() => Score.Play(Drums.Kick, """
        x . . . x . . .  | % | % | % | x . . x x . . . | % | % | % |
        x . . x x . . .  | % | % | x . . x x . x, . | x . . x x . . . | % | % | x . . x x . . . |
        _                | _ | _ | _ | x . x . x . x . | % | % | x . x . x x _ .    |
        x . . x x . . .  | % | % | x . . x x . x, . | x . . x x . . . | % | x . . x x . . x | x . . x x . . . |
        """, seed: 7, loose: 0.002);

    static Tape Claps() => Score.Play(Drums.Clap, """
        _ | _ | _ | . . . . . . x, .     | . . x, . . . x, . | % | % | . . x, . . . x, x, |
        . . x . . . x . | % | % | . . x . . x, x . | . . x . . . x . | % | % | . . x . x . . . |
        _ | _ | _ | . . . . . . x, .     | . . x, . . . x, . | % | . . x, . x, . x, . | x, . x, . x x x! _ |
        . . x . . . x . | % | % | . . x . . x, x . | . . x . . . x . | % | . . x . . . x . | . . x . x . . . |
        . . x . . . x . | % | % | . . x . . . x x, | . . x . . x, . x, | % | % | . . x . x x, x . |
        . . x . . . x . | % | . . x . . x, x . | % | . . x . . . x . | % | . . x . . x, x . | . . x . x x . . |
        _ | _ | . . . . x, . . . | . . . . x, . x, . | . . x, . . . x, . | % | . . x . . . x . | x . x . x x x! _ |
        . . x . . . x . | . . x . . x, x . | . . x . . . x . | . . x . . x, x . | . . x . . . x . | % | . . x, . . . x, . | _ |
        """, seed: 8, loose: 0.003);

    static Tape Shaker() => Score.Play(Drums.Shaker, """
        x, . x . x, . x . x, . x . x, . x . | % | % | % | x, x, x x, x, x, x x, x, x, x x, x, x, x x, | % | % | % |
        x, x, x x, x, x, x x, x, x, x x, x, x, x x, | % | % | % | % | % | % | x, x, x x, x, x, x x, x . _ . . . . . |
        _ | _ | x, . x . x, . x . x, . x . x, . x . | % | % | % | x, x, x x, x, x, x x, x, x, x x, x, x, x x, | % |
        % | % | % | % | % | % | % | x, x, x x, x, x, x x, x . . . _ . . . |
        """, seed: 9, pan: 0.4, loose: 0.002);

    static Tape Blocks() => Score.Play(Drums.Block, """
        . . . E5, . . . . | . . . . . E5, . . | . . . E5, . . . . | . . . . G5, . E5, . | _ | _ | _ | _ |
        . . . E5, . . . . | _ | . . . E5, . . G5, . | _ | . . . E5, . . . . | _ | . . . E5, . . G5, . | _ |
        _ | _ | _ | _ | A4, . . A4, . . C5, . | B4, . . B4, . . D5, . | E5, . . E5, . . G5, . | _ |
        . . . E5, . . . . | _ | . . . E5, . . G5, . | _ | . . . E5, . . . . | _ | . . . E5, . . G5, . | . . . . . . G5, E5, |
        """, seed: 10, pan: -0.4);
}
