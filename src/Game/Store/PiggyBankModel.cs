using QTK;

/// <summary>Coins that every level saves up, to be bought.</summary>
[StandIn]
public class PiggyBankModel : BaseModel
{
    public bool judgePiggyBankOpen() => false;
    public bool judgeCurPiggyBankStateIsFull() => false;

    /// <summary>Opens the bank when it is due.</summary>
    public void CheckPiggyBankOpen() { }

    [StandIn] public int CurPiggyBankCoin => 0;
    [StandIn] public void ChangeCollectCoin(int num) { }
}
