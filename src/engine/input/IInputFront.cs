namespace Awning;

/// <summary>Something in front of the game that keeps input for itself: the developer console.</summary>
public interface IInputFront
{
    /// <summary>Whether a press or a turn of the wheel at this point of the screen is its own.</summary>
    bool Covers(Vector2 point);

    /// <summary>Whether keys are typed into one of its fields.</summary>
    bool TakesKeys { get; }
}
