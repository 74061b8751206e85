/// <summary>Numbers that are drawn with pictures: which picture stands for which character.</summary>
public class UserBMFontDefine
{
    public enum FONT_TYPE
    {
        NORMAL,
        /// <summary>For times: it has a colon.</summary>
        BUILD,
    }

    /// <summary>By the number of the font.</summary>
    public static readonly List<Dictionary<char, string>> font_sprites_list = [Digits("ui_combo_num_"), Digits("ui_build_time_")];

    static UserBMFontDefine() => font_sprites_list[(int)FONT_TYPE.BUILD][':'] = "ui_build_time_10";

    static Dictionary<char, string> Digits(string name) => Enumerable.Range(0, 10).ToDictionary(digit => (char)('0' + digit), digit => name + digit);
}
