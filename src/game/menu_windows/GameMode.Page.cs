using Varnlake.UI.MainMenu;

namespace Varnlake;

/// <summary>The pages of the main menu.</summary>
public enum TagType { None = 0, Main = 1, Shop = 2, Champion = 3, Theme = 4, Rank = 5 }

partial class GameMode
{
    TagType page;

    /// <summary>The page of the main menu; none while there is no bar to choose it.</summary>
    public TagType TagType
    {
        get => GameFrameEntry.GetModule<UIModule>().GetUI<BotTagUI>() == null ? TagType.None : page;
        set => page = value;
    }
}
