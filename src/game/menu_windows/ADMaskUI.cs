namespace Varnlake.UI.MainMenu;

/// <summary>Takes every touch while the game stands for an advert. <see cref="TimeData.InAction(Action)"/> opens it.</summary>
public sealed class ADMaskUI : BaseUI;
