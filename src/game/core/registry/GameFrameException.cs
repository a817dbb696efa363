namespace GameFrame;

/// <summary>A programming error: the framework was used in a way that cannot work.</summary>
public class GameFrameException : Exception
{
    public GameFrameException() { }
    public GameFrameException(string message) : base(message) { }
    public GameFrameException(string message, Exception inner) : base(message, inner) { }
}
