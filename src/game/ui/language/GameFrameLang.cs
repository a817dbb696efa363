/*
 * Answers lookups of the framework's own texts by two routes: string keys go to a JSON table built
 * into the program, enum keys first to arrays in the code. Unless a language is passed in, both
 * use LangModule.LangTypeStatic. The table is read at the first lookup that needs it and then kept
 * in State, so enum texts in the first five languages never touch it.
 */
namespace GameFrame;

/// <summary>A text of the framework's table, which has neither Arabic nor Thai.</summary>
public sealed class GFLanguageConfig : BaseConfig
{
    public string id = "";
    public string? zh_cn, zh_tw, en, ja, ko, ru, sp, fr, po, ge, it, ma, vi, In, pl, Tr;

    public override object UniqueID => id;
}

/// <summary>Keys of that table.</summary>
public static class GFLangKey
{
    /// <summary>
    /// Each value equals its constant's name through nameof, so renaming a constant also changes
    /// the id that is looked up in the table.
    /// </summary>
    public const string Sdk_UserProtocol = nameof(Sdk_UserProtocol), Sdk_Policy = nameof(Sdk_Policy), Sdk_And = nameof(Sdk_And);
    public const string Sdk_NoAdsTips = nameof(Sdk_NoAdsTips);
}

/// <summary>Texts that are there before any table is; the value is the row.</summary>
public enum GameFrameLangKey
{
    /// <summary>
    /// The names double as row ids: for languages after KO, Get looks up key.ToString(), so a
    /// renamed member no longer finds its row and shows English.
    /// </summary>
    VideoNoReady = 0,
    AntiAddictionTips = 1,
    True = 4,
    Fasle = 5,
    Evaluate_Title = 9,
    Evaluate_unLike = 10,
    Evaluate_wait = 11,
    Evaluate_GoEvaluate = 12,
    Login_Reconnect = 13,
    Login_GoLogin = 15,
    Login_LoginTimeOut = 16,
    Start_Failed = 17,
    Start_Retry = 18,
    Start_Quit = 19,
}

/// <summary>The framework's own texts, from a table that comes with the program and a few that are built in.</summary>
public static class GameFrameLang
{
    const string Table = "Config/GFLanguageConfig";

    // In the order of the first five languages.
    static readonly Dictionary<GameFrameLangKey, string[]> LangList = new()
    {
        [GameFrameLangKey.VideoNoReady] =
            ["广告尚未准备好", "廣告尚未準備好", "The ad is not ready", "広告はまだ用意されていない", "광고가 현재 준비 중입니다"],
        [GameFrameLangKey.AntiAddictionTips] =
            ["抵制不良游戏,拒绝盗版游戏.注意自我保护,谨防受骗上当.适度游戏益脑,沉迷游戏伤身.合理安排时间,享受健康生活。", "", "", "", ""],
        [GameFrameLangKey.True] = ["确认", "確認", "Yes", "Yes", "Yes"],
        [GameFrameLangKey.Fasle] = ["取消", "取消", "No", "No", "No"],
        [GameFrameLangKey.Evaluate_Title] =
            ["你喜欢我们的游戏吗？", "你喜歡我們的遊戲嗎？", "Yo~Baby~Do you like our game?", "このゲームがお好きですか？", "게임을 좋아하나요?"],
        [GameFrameLangKey.Evaluate_unLike] =
            ["不喜欢，去吐槽！", "不喜歡，給些建議", "No,I want to complain", "いいえ、ツッコミへ！", "아니요, 피드백!"],
        [GameFrameLangKey.Evaluate_wait] = ["再玩一会", "再玩一會", "Review later", "もっと遊びに行く", "계속하기"],
        [GameFrameLangKey.Evaluate_GoEvaluate] =
            ["喜欢，去鼓励一下 :)", "喜歡，給點鼓勵 :)", "Yes,let's give you a big hand!", "いいね！良い評価を付ける", "좋아요, 평가하기 :)"],
        [GameFrameLangKey.Login_Reconnect] = ["重新连接", "重新連接)", "Reconnect", "再接続", "다시 연결"],
        [GameFrameLangKey.Login_GoLogin] = ["去登陆", "去登陸)", "To log in", "ログインします", "로그인하기"],
        [GameFrameLangKey.Login_LoginTimeOut] =
        [
            "          网络不佳，请检查网络", "          網絡不佳，請檢查網絡)", "The network is poor, please check the network",
            "ネットワークが貧弱です。ネットワークを確認してください", "네트워크 상태가 좋지 않습니다. 네트워크를 확인하십시오.",
        ],
        [GameFrameLangKey.Start_Failed] =
        [
            "游戏文件缺失或已损坏，无法启动游戏。", "遊戲檔案遺失或已損壞，無法啟動遊戲。", "The game can't start: some of its files are missing or damaged.",
            "ファイルが見つからないか壊れているため、ゲームを開始できません。", "파일이 없거나 손상되어 게임을 시작할 수 없습니다.",
        ],
        [GameFrameLangKey.Start_Retry] = ["重试", "重試", "Try again", "もう一度", "다시 시도"],
        [GameFrameLangKey.Start_Quit] = ["退出", "退出", "Quit", "終了", "종료"],
    };

    sealed class State
    {
        /// <summary>
        /// Null only until the first lookup. A failed load stores an empty dictionary, so it is
        /// neither repeated nor logged again.
        /// </summary>
        public Dictionary<string, GFLanguageConfig>? m_ConfigDict;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>In the language of the player; the key itself when it has no text.</summary>
    public static string Get(string key) => Get(key, LangModule.LangTypeStatic).Replace("\\n", "\n");

    /// <summary>
    /// A missing row gives back the key, but a row whose cell is null gives an empty text.
    /// </summary>
    public static string Get(string key, ELangType lang) =>
        (My.m_ConfigDict ??= Load()).TryGetValue(key, out var row) ? TextOf(row, lang) ?? "" : key;

    /// <summary>One of the built-in texts. For other languages the table has them; without it there is English.</summary>
    public static string Get(GameFrameLangKey key)
    {
        var lang = LangModule.LangTypeStatic;
        // A member without an entry here gives an empty text, and the table is not asked.
        if (!LangList.TryGetValue(key, out var row)) return "";
        // The language's number is the index into the row, so the order of the five texts must
        // follow the enum.
        if (lang <= ELangType.KO) return row[(int)lang];
        // An empty cell counts as missing here. With RU and VideoNoReady, the ru cell of row
        // "VideoNoReady" is used if it has text, else "The ad is not ready".
        return (My.m_ConfigDict ??= Load()).TryGetValue(key.ToString(), out var own) && TextOf(own, lang) is { Length: > 0 } text
            ? text : row[(int)ELangType.EN];
    }

    /// <summary>
    /// EN and languages without a column, such as AR and Th, end in the last arm and read en. Null
    /// is passed on for the callers to replace.
    /// </summary>
    static string? TextOf(GFLanguageConfig row, ELangType lang) => lang switch
    {
        ELangType.ZH_CN => row.zh_cn,
        ELangType.ZH_TW => row.zh_tw,
        ELangType.JA => row.ja,
        ELangType.KO => row.ko,
        ELangType.RU => row.ru,
        ELangType.SP => row.sp,
        ELangType.Fr => row.fr,
        ELangType.Po => row.po,
        ELangType.Ge => row.ge,
        ELangType.It => row.it,
        ELangType.Ma => row.ma,
        ELangType.Vi => row.vi,
        ELangType.In => row.In,
        ELangType.PL => row.pl,
        ELangType.Tr => row.Tr,
        _ => row.en,
    };

    static Dictionary<string, GFLanguageConfig> Load()
    {
        var texts = new Dictionary<string, GFLanguageConfig>();
        if (Engine.Current.Bundles.BuiltIn<TextAsset>(Table) is not { } asset)
        {
            CLog.Error("GFLanguageConfig配置文件不存在");
            // With no rows, string keys show themselves and enum texts after KO fall back to
            // English.
            return texts;
        }
        // Of rows with the same id the first stays; later ones are only logged.
        foreach (var row in JsonText.ReadList<GFLanguageConfig[]>(asset.Text) ?? [])
            if (!texts.TryAdd(row.id, row)) CLog.Error($"表[GFLanguageConfig]中有相同键({row.id})");
        return texts;
    }
}
