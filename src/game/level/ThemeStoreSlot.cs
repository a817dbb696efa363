namespace Varnlake;

/// <summary>A rack of the shop display, with the sign of the player's theme.</summary>
public sealed class ThemeStoreSlot : Component;
