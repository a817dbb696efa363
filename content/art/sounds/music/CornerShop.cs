namespace Varnlake.Content;

/// <summary>Music of the menu and the usual levels: a small shop on a sunny morning. Nobody is in a hurry.</summary>
/// <remarks>
/// Four times eight bars, and again with another tune. The players come in one after another, all play, the ukulele stays alone with
/// the music box, then all come back. No line is a tune that one could tire of; they answer each other.
/// </remarks>
static class CornerShop
{
    static readonly Score Score = new(beatsPerMinute: 100, bars: 64, swing: 0.57);

    const string Harmony = """
        C    | Fmaj7 | C   | Gsus | C    | Am7  | Dm7  | G7      |
        C    | Em7  | F    | G7   | Am7  | Em7  | F G7 | C       |
        F    | Em7  | Dm7  | C    | F    | Em7  | Dm7  | Gsus G7 |
        C    | Em7  | F    | G7   | Am7  | Dm7  | F G7 | C G7    |
        """;

    public static Tape bgm_1() => MixingDesk.Master(MixingDesk.Mix(Score,
        new(() => Ukulele(seed: 1, pan: -0.6), -24, Room: 0.2, From: 180), // two ukuleles, one in each corner
        new(() => Ukulele(seed: 2, pan: 0.6), -24, Room: 0.2, From: 180),
        new(Marimba, -20.5, Room: 0.3, From: 110),
        new(MusicBox, -27, Room: 0.5),
        new(Bass, -20, Room: 0.05),
        new(Pad, -31, Room: 0.4, From: 120),
        new(Kick, -25, Room: 0.05),
        new(Brushes, -29, Room: 0.2),
        new(Sweeps, -39),
        new(Shaker, -36, Room: 0.1),
        new(Snaps, -34, Room: 0.5),
        new(Blocks, -32, Room: 0.5)));

    static Tape Ukulele(int seed, double pan) => Score.Strum(Harmony, """
        D . . u . u d . | % | % | D . . u . u d u | D . x u . u x u | % | % | D . x u . u d u |
        D . x u . u x u | % | % | D . x u . u d u | D . x u . u x u | % | D . d u D . d u | D . . u . . . . |
        4 . 2 3 . 2 1 . | % | % | 4 . 2 3 1 . 3 2 | 4 2 3 1 4 2 3 1 | % | % | D . d . D . d u |
        D . x u . u x u | % | % | D . x u . u d u | D . x u . u x u | % | D . d u D . d u | D . . u d . d u |
        """, seed, pan);

    static Tape Marimba() => Score.Play(Instruments.Marimba, """
        _                    | _                    | _                   | _ . . . . . G4, A4,  |
        E4 . . G4 . . C5 .   | A4 . . G4 . . E4 .   | F4 . . A4 . . D5 .  | B4 . . G4 . A4 B4 .   |
        E5 . D5, C5 . G4 . . | B4 . . D5 . . G4, .  | A4 . B4, C5 . F5 . . | D5 . . B4 . _ . G4, |
        C5 . B4, A4 . E5 . . | D5 . . B4 . . G4 .   | A4 . C5 . D5 . B4 . | C5! . . G4 . . _ .  |
        _                    | _                    | _                   | _                     |
        F4+A4, . . F4+A4, . . F4+A4, . | G4+B4, . . G4+B4, . . G4+B4, . | A4+C5 . . A4+C5 . . A4+C5 . | G4 . C5 . B4 . D5 . |
        G4+E5 . D5, C5 . G4 . . | G4+B4 . . D5 . . G4, G4, | F4+A4 . B4, C5 . F5 . . | B4+D5 . . G5! . F5 D5 . |
        A4+C5 . B4, A4 . E5 . . | F4+D5 . . F5 . . A4, . | A4+C5 . F5 . D5 . B4 . | E4+C5! . . G4 . . _ . |
        _                    | _                    | _                   | _ . . . . . B4, D5,  |
        E5 . . C5 . . G4 .   | A4 . . C5 . . E5 .   | D5 . . A4 . . F4 .  | G4 . A4, B4 . D5 . .  |
        C5 . D5, E5 . G5 . . | D5 . . B4 . . E4 .   | C5 . B4, A4 . C5 . . | B4 . . D5 . _ . D5, |
        E5 . D5, C5 . A4 . . | G4 . . B4 . . D5 .   | C5 . A4 . B4 . D5 . | E5! . . C5 . . _ .    |
        _                    | _                    | _                   | _                     |
        F4+A4, . . F4+A4, . . F4+A4, . | G4+B4, . . G4+B4, . . G4+B4, . | A4+C5 . . A4+C5 . . A4+C5 . | G4 . C5 . B4 . D5 . |
        E4+C5 . D5, E5 . G5 . . | G4+B4 . . E5 . . D5, B4, | A4+C5 . D5, C5 . A4 . . | G4+B4 . . D5 . G4 B4 D5 |
        C5+E5 . D5, C5 . E5 . . | A4+F5 . . D5 . . A4, . | A4+C5 . F5 . D5 . G4 . | E4+C5! . . E5 . . D5, B4, |
        """, seed: 3);

    static Tape MusicBox() => Score.Play(Instruments.MusicBox, """
        _ | _ | _ | _ | _ | _ | _ | . . . . D6, . G5, . |
        _ | . . . . . . E6, D6, | _ | . . . . G5, A5, B5, . | _ | . . . . . . D6, B5, | _ | . . E6, . G6, . . . |
        A5 . . C6 . . A5, .  | G5 . . B5 . D6 . .   | F5 . A5 . D6 . C6 .  | G5 . . . E5, . G5, .  |
        A5 . . C6 . . F6, .  | E6 . D6 . B5 . G5, . | A5 . C6 . D6 . F6, . | G6 . . D6 B5 . G5, .  |
        _ | . . . . . . G6, E6, | _ | . . . . D6, . B5, . | _ | . . . . . . A5, D6, | _ | . . G6, . D6, . . . |
        """, seed: 4, pan: 0.25);

    static Tape Bass() => Score.Play(Instruments.Bass, """
        C3, . . . . . . . | F2, . . . . . . . | C3 . . . . . . .   | G2 . . . . . D3, .  |
        C3 . . . G2 . . . | A2 . . . E3 . . . | D3 . . . A2 . . .  | G2 . . . D3 . B2, . |
        C3 . . C3, G2 . . . | E2 . . E2, B2 . E2, . | F2 . . F2, C3 . . . | G2 . . G2, D3 . B2 . |
        A2 . . A2, E3 . . . | E2 . . E2, B2 . E2, . | F2 . . . G2 . . .  | C3 . . G2 C3 . _ .  |
        F3 . . . . . . .  | E3 . . . . . . .  | D3 . . . . . . .   | C3 . . . . . . .    |
        F2 . . . C3 . . . | E2 . . . B2 . . . | D3 . . . A2 . . .  | G2 . . . G2 . B2 .  |
        C3 . . C3, G2 . . C3, | E2 . . E2, B2 . . E2, | F2 . . F2, C3 . . F2, | G2 . . G2, D3 . B2 . |
        A2 . . A2, E3 . . A2, | D3 . . D3, A2 . . D3, | F2 . . . G2 . . B2, | C3 . . . G2 . _ . |
        """, seed: 5);

    static Tape Pad() => Score.Play(Winds.Pad, """
        _ | _ | _ | _ | _ | _ | _ | _ |
        _ | _ | _ | _ | A3+E4 | G3+E4 | A3+C4 _ | _ |
        A3+C4+F4 | B3+D4+G4 | C4+F4+A4 | C4+E4+G4 | A3+C4+F4 | B3+D4+G4 | A3+C4+F4 | G3+C4+D4 G3+B3+D4 |
        G3+C4+E4 | G3+B3+E4 | A3+C4+F4 | G3+B3+F4 | A3+C4+E4 | A3+D4+F4 | A3+C4 B3+D4 | G3+C4+E4 _ |
        """, seed: 6, loose: 0);

    static Tape Snaps() => Score.Play(Drums.Snap, """
        _ | _ | . . x, . | . . x, . | . x . x | % | % | % |
        _ | _ | _ | _ | _ | _ | _ | _ |
        _ | _ | _ | _ | . x, . x, | % | . x . x | % |
        _ | _ | _ | _ | _ | _ | _ | . x . _ |
        """, seed: 7, pan: -0.3);

    static Tape Brushes() => Score.Play(Drums.Brush, """
        _ | _ | _ | _ | _ | _ | _ | . . . . . . x, x, |
        . . x . . . x . | . . x . . x, x . | . . x . . . x . | . . x . . x, x x, |
        . . x . . . x . | . . x . . x, x . | . . x . . . x . | . . x . . . _ . |
        _ | _ | _ | _ | _ | _ | _ | . . x, . x, x, x x |
        . . x . . . x . | . . x . . x, x . | . . x . . . x . | . . x . . x, x x, |
        . . x . . . x . | . . x . . x, x . | . . x . x, . x x | . . x . . . . . |
        """, seed: 8, pan: 0.15);

    static Tape Sweeps() => Score.Play(Drums.Sweep, """
        x . | % | % | % | x x | % | % | % |
        x x | % | % | % | % | % | % | x . |
        _ | _ | _ | _ | x . | % | x x | % |
        x x | % | % | % | % | % | % | x . |
        """, seed: 9, pan: -0.15);

    static Tape Shaker() => Score.Play(Drums.Shaker, """
        _ | _ | _ | _ | x, x, x x, x, x, x x, | % | % | % |
        x, x, x x, x, x, x x, | % | % | % | % | % | % | x, x, x . _ . . . |
        _ | _ | _ | _ | x, . x . x, . x . | % | x, x, x x, x, x, x x, | % |
        x, x, x x, x, x, x x, | % | % | % | % | % | % | x, x, x . _ . . . |
        """, seed: 10, pan: 0.4);

    static Tape Kick() => Score.Play(Drums.Kick, """
        _ | _ | _ | _ | x . . . | % | % | % |
        x . . . x . . . | x . . x, x . . . | x . . . x . . . | x . . x, x . . . |
        x . . . x . . . | x . . x, x . . . | x . . . x . . . | x . . . _ . . .  |
        _ | _ | _ | _ | x, . . . | % | x, . x, . | % |
        x . . . x . . . | x . . x, x . . . | x . . . x . . . | x . . x, x . . . |
        x . . . x . . . | x . . x, x . . . | x . . . x . . . | x . . . _ . . .  |
        """, seed: 11);

    static Tape Blocks() => Score.Play(Drums.Block, """
        _ | _ | _ | . . . . . . . . . . . . G5, E5, . . | _ | _ | _ | . . . . . . . . . . G5, . E5, . C5, . |
        _ | _ | _ | . . . . . . . . . . E5, . G5, E5, . . | _ | _ | _ | . . . . . . . . E5 . G5 . . . . . |
        _ | _ | _ | _ | _ | _ | _ | . . . . . . . . C5, . E5, . G5, . G5 . |
        _ | _ | _ | . . . . . . . . . . E5, . G5, E5, . . | _ | _ | _ | . . . . . . . . G5, . E5, . . . . . |
        """, seed: 12, pan: -0.4);
}
