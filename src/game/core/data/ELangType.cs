namespace GameFrame;

/// <summary>The languages; the value is the column in the language tables.</summary>
public enum ELangType
{
    ZH_CN, ZH_TW, EN, JA, KO, RU, SP, Fr, Po, Ge, AR, It, Ma, Vi, In, Th, PL, Tr,
}

/// <summary>The languages whose texts a build carries: one bit each, 1 shifted by the <see cref="ELangType"/>.</summary>
[Flags]
public enum LocalELangLibrary
{
    ZH_CN = 1 << ELangType.ZH_CN,
    ZH_TW = 1 << ELangType.ZH_TW,
    EN = 1 << ELangType.EN,
    JA = 1 << ELangType.JA,
    KO = 1 << ELangType.KO,
    RU = 1 << ELangType.RU,
    SP = 1 << ELangType.SP,
    Fr = 1 << ELangType.Fr,
    Po = 1 << ELangType.Po,
    Ge = 1 << ELangType.Ge,
    AR = 1 << ELangType.AR,
    It = 1 << ELangType.It,
    Ma = 1 << ELangType.Ma,
    Vi = 1 << ELangType.Vi,
    In = 1 << ELangType.In,
    Th = 1 << ELangType.Th,
    PL = 1 << ELangType.PL,
    Tr = 1 << ELangType.Tr,
}
