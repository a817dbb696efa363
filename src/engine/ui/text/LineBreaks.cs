using System.Buffers;
using System.Globalization;

namespace Awning;

/// <summary>
/// Word wrap: where a line may end. Words stay whole; Chinese and Japanese break between any two characters,
/// but no line begins with a closing sign or a small kana, and none ends with an opening one.
/// </summary>
static class LineBreaks
{
    const string NeverFirst =
        "!%),.:;?]}¢°’”‰′″℃、。々〉》」』】〕〗〙〛〜〟゛゜ゝゞ・ー｠！％），．：；？］｝～｡｣､･ｰﾞﾟ…‥—–»"
        + "ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ";
    const string NeverLast = "$([{£¥‘“〈《「『【〔〖〘〚〝（［｛｟￥＄＃￡｢«";
    const string EndOfClause = "!,.:;?…、。！，．：；？～";
    const string InVerbs = "いきぎしちびみりえけげせべめれ";

    static readonly SearchValues<char> First = SearchValues.Create(NeverFirst);
    static readonly SearchValues<char> Last = SearchValues.Create(NeverLast);
    static readonly SearchValues<char> ClauseEnd = SearchValues.Create(EndOfClause);
    static readonly SearchValues<char> InsideVerb = SearchValues.Create(InVerbs);

    /// <summary>Whether a new line may begin with this character of the text.</summary>
    public static bool Allowed(string text, int at)
    {
        if (at <= 0 || at >= text.Length) return false;
        var (before, after) = (text[at - 1], text[at]);
        if (IsSpace(after) || char.IsLowSurrogate(after) || IsJoined(after) || before == '\u200D') return false;
        if (First.Contains(after) || Last.Contains(before)) return false;
        if (IsSpace(before) || before == '\u200B') return true;
        // A hyphen between letters, not the sign of a number.
        if (before == '-') return at > 1 && char.IsLetter(text[at - 2]) && char.IsLetter(after);
        return IsEastern(before) || IsEastern(after);
    }

    /// <summary>
    /// Whether a line that begins with this character reads well, at a place where one may begin at all. Without spaces that is after a
    /// sign, and in Japanese where the kana after one word meet the next word.
    /// </summary>
    public static bool ReadsWell(string text, int at)
    {
        var (before, after) = (text[at - 1], text[at]);
        if (!IsEastern(before) && !IsEastern(after) || IsSpace(before) || before == '\u200B' || ClauseEnd.Contains(before)) return true;
        if (!IsHiragana(before) || IsHiragana(after)) return false;
        // A polite "o" or "go", and the kana inside a verb of two words, belong to what follows.
        var (isSingle, isKanji) = (at > 1 && IsKanji(text[at - 2]), IsKanji(after));
        return !isKanji || before is not ('お' or 'ご') && !(isSingle && InsideVerb.Contains(before));
    }

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309F';
    static bool IsKanji(char c) => c is >= '\u4E00' and <= '\u9FFF';

    /// <summary>A blank that may vanish at the end of a line.</summary>
    public static bool IsSpace(char c) => c is ' ' or '\t' or '\u3000';

    /// <summary>Signs that sit on the character before them.</summary>
    public static bool IsJoined(char c) =>
        c is '\u200D' or (>= '\uFE00' and <= '\uFE0F')
        || c >= '\u0300' && char.GetUnicodeCategory(c) is UnicodeCategory.NonSpacingMark;

    /// <summary>Written without spaces: Chinese and Japanese. Korean has words.</summary>
    public static bool IsEastern(char c) =>
        c is (>= '\u2E80' and <= '\u312F') or (>= '\u31A0' and <= '\u9FFF') or (>= '\uF900' and <= '\uFAFF')
            or (>= '\uFE30' and <= '\uFE4F') or (>= '\uFF01' and <= '\uFF9F') or (>= '\uD840' and <= '\uD8BF');
}
