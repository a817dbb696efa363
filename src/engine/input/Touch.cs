namespace Awning;

public enum TouchPhase { Began, Moved, Stationary, Ended, Canceled }

/// <summary>A finger on the screen, or the mouse with its left button down.</summary>
/// <param name="Movement">In this frame, game pixels.</param>
public readonly record struct Touch(Vector2 Position, Vector2 Movement, TouchPhase Phase);
