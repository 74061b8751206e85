using QTK;

/// <summary>The player's piggy bank.</summary>
public sealed class UserPiggyBankVO : BaseVO
{
    public bool isOpen;
    /// <summary>Below 1 while there has never been one.</summary>
    public long openTime = -1;
    public int CurPiggyBankCoin;
    public bool hadBuy;
    public long startTime = -1;
    public int LastOverPiggyBankLevel = -9999;
    /// <summary>It pops up at the next chance: it is new, or has just run over.</summary>
    public bool isAutoOpenView;
    /// <summary>Its own copy of its row: a changed table changes only later banks.</summary>
    public IPiggyBankVO CurrentPBVo;
}
