/// <summary>The lettering of the combo's number.</summary>
public sealed class ComboTipsComponent : Component
{
    public Animation TipsAnimation;
    /// <summary>The word by the combo, up to the sixth.</summary>
    public List<Sprite> ShortComboLeft = [];
    /// <summary>Numbers up to 5 as a whole, and what glows behind them.</summary>
    public List<Sprite> ShortCombo = [];
    public List<Sprite> ShortComboBg = [];
    /// <summary>The digits of larger numbers.</summary>
    public List<Sprite> LongCombo = [];
    public List<Sprite> LongComboBg = [];
}
