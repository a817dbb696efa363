namespace Varnlake.UI.MainMenu;

/// <summary>A dark ground for what covers a level. It goes when the level is won.</summary>
public sealed class BlackBgUI : BaseUI;
