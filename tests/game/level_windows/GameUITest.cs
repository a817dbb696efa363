using Varnlake.Content;
using Varnlake.Tests.Level;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.LevelWindows;

/// <summary>A level with its head-up display and nothing behind it.</summary>
public abstract class GameUITest : WindowTest
{
    protected GameUITest()
    {
        Begin(Views.Concat([
            View<GameView>(), View<ComboNumView>(), View<ItemTipView>(), View<UnlockItemTipView>(), View<StepAddView>(),
            View<TimeFailView>(),
        ]));
        Started<EffectModule>();
        Started<LangModule>().SetLocalLangLibrary(LocalELangLibrary.EN, ELangType.EN);
        SampleGame.Begin();
        new Node("tool").Add(new MyCustomTool());
        Settings.ComboDic = [1, 1, 2, 3];
        (Settings.COMBO_DURATION, Settings.MAX_COMBO) = ([5, 0.5, 2], 20);
        (Settings.InserCD, Settings.BotTip, Settings.WhiteTipCD) = (20, 1, 99);
        (Settings.RevivePrice, Settings.SuccessiveInfo) = ([250], [3, 5, 8]);
        Hud = Open<GameUI>();
    }

    /// <summary>Beside those of every level.</summary>
    private protected virtual IEnumerable<(string, byte[])> Views => [];

    private protected GameUI Hud { get; }

    private protected static LvAConfig Level => Player.CurrentLevelConfig;

    private protected string TimeLeft => Text(Hud, "CountDownTxt");

    /// <summary>The player has made the first move.</summary>
    private protected void Play(int duration, Action<LvAConfig>? change = null)
    {
        Level.duration = duration;
        change?.Invoke(Level);
        MsgDispatcher.SendMessage("ShowGamePlay", true);
        Engine.StepFor(0.6);
        Game.OnGameRestart(RestartType.True);
        (Game.IsInTheMainUI, Game.GameState, Game.insertPause) = (false, GameState.Gaming, false);
    }
}
