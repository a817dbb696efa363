namespace Awning;

/// <summary>Cuts everything below to its rectangle, as a scroll view needs it. Cheaper than a <see cref="Mask"/>.</summary>
public sealed class ClipRect : Component, INeedsRect;
