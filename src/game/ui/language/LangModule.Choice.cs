namespace GameFrame;

// Which language it is: chosen by the player, else that of the system, else the game's own.
public sealed partial class LangModule
{
    const string StoredChoice = "ELangType";

    ELangType m_LangType = LangTypeStatic;

    sealed class State
    {
        public ELangType LangTypeStatic = ELangType.EN;
        public ELangType DefaultLangType = ELangType.EN;
        public LocalELangLibrary LangLibraryStatic;
        public bool IsChinaPhone = true;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>The same for code that comes before the modules.</summary>
    public static ELangType LangTypeStatic { get => My.LangTypeStatic; private set => My.LangTypeStatic = value; }

    /// <summary>For players whose language the game does not bring.</summary>
    public static ELangType DefaultLangType { get => My.DefaultLangType; private set => My.DefaultLangType = value; }

    /// <summary>What this build brings.</summary>
    public static LocalELangLibrary LangLibraryStatic { get => My.LangLibraryStatic; private set => My.LangLibraryStatic = value; }

    /// <summary>Once it was cleared it stays so.</summary>
    public static bool IsChinaPhone { get => My.IsChinaPhone; internal set => My.IsChinaPhone = value; }

    static SavedValues Settings => Engine.Current.Settings;

    /// <summary>Set by the player: everything on the screen changes at once, and the choice is kept.</summary>
    public ELangType LangType
    {
        get => m_LangType;
        set
        {
            if (value == m_LangType) return;
            if (!Brings(LangLibraryStatic, value))
            {
                CLog.LangLog("当前选择的语言，本地没有相应的语言库，即将使用默认语言");
                m_LangType = DefaultLangType;
                return;
            }
            m_LangType = value;
            Speak(value);
            GameFrameEntry.GetModule<UIModule>().RefreshLang();
            Settings.Set(StoredChoice, (int)value);
            Settings.Save();
            CLog.LangLog("主动设置语言=" + value);
        }
    }

    /// <summary>Chooses the language to start with.</summary>
    public void SetLocalLangLibrary(LocalELangLibrary library, ELangType appDefault)
    {
        (GlobalData.localELangLibrary, GlobalData.appDefaultLangType) = (library, appDefault);
        m_LangType = GetAPPLangType(library, appDefault);
        CheckIsChinaPhone();
    }

    /// <summary>What the package's settings say comes before what the game says.</summary>
    public static ELangType GetAPPLangType(LocalELangLibrary library, ELangType appDefault)
    {
        if (AppSetting.PSetting is { } setting && setting.VerifyLangValue())
        {
            (appDefault, library) = (setting.DefaultLang, setting.LangLibrary);
            CLog.LangLog($"使用工程配置文件里面填写的语言设置：DefaultLang=[{appDefault}] LangLibrary=[{library}]");
        }
        (LangLibraryStatic, DefaultLangType) = (library, appDefault);
        var stored = (ELangType)Settings.GetInt(StoredChoice, -1);
        CLog.LangLog($"检查APP 是否主动设置过语言=[{Settings.Has(StoredChoice)}]");
        var chosen = stored;
        // A number that names no language would show nothing but keys.
        if (Enum.IsDefined(stored)) CLog.LangLog("APP主动设置的语言:" + stored);
        else chosen = OfSystem(library, appDefault);
        Speak(chosen);
        CLog.LangLog("APP语言环境为:" + chosen);
        return chosen;
    }

    private static partial bool IsSystemSimplified { get; }

    /// <summary>In the platform's own numbers.</summary>
    private static partial int SystemLanguage { get; }

    public static bool CheckIsChinaPhone()
    {
        var (isRegion, isLanguage) = (IsSystemSimplified, LangTypeStatic == ELangType.ZH_CN);
        Log.Info("是否为简体地区：" + isRegion);
        Log.Info("是否为简体语言：" + isLanguage);
        IsChinaPhone &= isRegion && isLanguage;
        return IsChinaPhone;
    }

    static ELangType OfSystem(LocalELangLibrary library, ELangType appDefault)
    {
        var code = SystemLanguage;
        CLog.LangLog("系统语言：" + code);
        if (LanguageOf(code) is not { } wanted)
        {
            CLog.LangLog("不属于5大语言，使用默认语言：" + appDefault);
            return appDefault;
        }
        if (!HasLetters(wanted))
        {
            Log.Warning($"No font of this computer has the letters of {wanted}.");
            return appDefault;
        }
        if (Brings(library, wanted)) return wanted;
        Log.Info($"本地未配置{wanted}语言库，准备回退到默认语言库--{appDefault}");
        var instead = appDefault;
        if (wanted == ELangType.ZH_CN && Brings(library, ELangType.ZH_TW))
        {
            Log.Info("本地配置繁体语言库，简体手机使用繁体语言库");
            instead = ELangType.ZH_TW;
        }
        CLog.LangLog($"本地版本库没有当前语言[{wanted}]：回退到默认语言[{instead}]");
        return instead;
    }

    /// <summary>Without them the player would see nothing but boxes. All others come with the program.</summary>
    static bool HasLetters(ELangType lang) => lang switch
    {
        ELangType.ZH_CN or ELangType.ZH_TW => Font.Default.Has('中'),
        ELangType.JA => Font.Default.Has('あ'),
        ELangType.KO => Font.Default.Has('한'),
        _ => true,
    };

    static void Speak(ELangType lang)
    {
        LangTypeStatic = lang;
        // The same signs are written differently in these.
        Engine.Current.GlyphCache.Language = lang switch
        {
            ELangType.ZH_TW => "zh-Hant",
            ELangType.JA => "ja",
            ELangType.KO => "ko",
            _ => "zh-Hans",
        };
    }

    static bool Brings(LocalELangLibrary library, ELangType lang) => Enum.IsDefined(lang) && ((int)library >> (int)lang & 1) != 0;

    /// <summary>The platform's own numbers.</summary>
    static ELangType? LanguageOf(int code) => code switch
    {
        0 => ELangType.EN,
        1 => ELangType.ZH_CN,
        2 => ELangType.ZH_TW,
        3 => ELangType.Fr,
        4 => ELangType.It,
        5 => ELangType.Ge,
        6 or 7 => ELangType.SP,
        9 => ELangType.RU,
        10 => ELangType.KO,
        11 => ELangType.JA,
        13 => ELangType.Po,
        14 => ELangType.AR,
        16 => ELangType.PL,
        17 => ELangType.Tr,
        22 => ELangType.In,
        23 => ELangType.Vi,
        25 => ELangType.Ma,
        26 => ELangType.Th,
        _ => null,
    };
}
