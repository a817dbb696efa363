namespace GameFrame;

public abstract partial class GameEntry
{
    sealed class State
    {
        public bool EnterGame;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>The player is past the start: from now on losing the focus pauses and saves.</summary>
    public static ref bool EnterGame => ref My.EnterGame;
}
