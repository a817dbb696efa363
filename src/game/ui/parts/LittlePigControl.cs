namespace GameFrame;

/// <summary>Counts what a piggy bank is given, coin by coin, and shows when it is full.</summary>
public sealed class LittlePigControl : Component, IEachFrame
{
    const float CloseAfter = 4;

    public Label? Cion_text;

    /// <summary>Coins fall in; the full bank flows over; its figure.</summary>
    public Node? Match_Effect_xz_jb01, Match_Effect_xz_jb02, jb_man;

    float elapsed;
    int? shown;

    /// <summary>Coins a frame.</summary>
    [NotSaved] public int stepCount = 1;

    /// <summary>Set by the owner once the numbers are.</summary>
    [NotSaved] public bool start;

    /// <summary>Called once, when it has been seen long enough.</summary>
    [NotSaved] public Action? closeAction;

    /// <summary>Coins in it now.</summary>
    public int Coin { get; set; }
    public int MaxCoin { get; set; }

    /// <summary>Coins that are still to come.</summary>
    public int Award { get; set; }

    public void EachFrame()
    {
        if (!start) return;
        var isFull = Coin >= MaxCoin;
        Show(Match_Effect_xz_jb01, !isFull);
        Show(Match_Effect_xz_jb02, isFull);
        Show(jb_man, isFull);
        if (!isFull && Award > 0)
        {
            var step = Math.Min(Math.Max(1, stepCount), Math.Min(Award, MaxCoin - Coin));
            Award -= step;
            Coin += step;
        }
        if (shown != Coin && Cion_text.Exists()) Cion_text.Text = $"{shown = Coin}";
        var before = elapsed;
        elapsed += Engine.Clock.Delta;
        if (before < CloseAfter && elapsed >= CloseAfter) closeAction?.Invoke();
    }

    static void Show(Node? part, bool on)
    {
        if (part.Exists()) part.Active = on;
    }
}
