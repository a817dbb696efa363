namespace Varnlake.UI.MainMenu;

/// <summary>Keeps everything behind the pop-ups covered. Their queue takes it away when it runs empty.</summary>
public sealed class QueueMaskUI : BaseUI;
