using QTK;

/// <summary>How much energy the player has had today.</summary>
public sealed partial class UserDataModel
{
    /// <summary>Most, seconds for one more, for a video, videos a day, and then the prices; null when energy is of no use.</summary>
    public string[] GetEnergyConfig()
        => StaticDataManager.instance.getConfigConstant("EnergyConfig", null) is { Length: > 0 } text ? text.Split('|') : null;

    public bool GetEnergyBusinessSwitch() => StaticDataManager.instance.getConfigConstant("ManageSwitch", null).ToInt() == 1;

    /// <summary>A new day begins with new counts.</summary>
    public void CheckEnergyReset()
    {
        if (userDataVo.energyRecoverySign != 0 && TimeManager.Instance.isEqualToDay(userDataVo.energyRecoverySign) == 0)
            return;
        SetEnergyRecoverySign();
        SetEnergyRecoveryNum(0, true);
        SetEnergyBuyNum(0, true);
    }

    public long GetEnergyRecoverySign() => userDataVo.energyRecoverySign;
    public void SetEnergyRecoverySign() => Change(ref userDataVo.energyRecoverySign, TimeManager.Instance.GetTimeStamp(false));
    public int GetEnergyRecoveryNum() => userDataVo.energyRecoveryNum;
    public void SetEnergyRecoveryNum(int num = 1, bool isReset = false) => Change(ref userDataVo.energyRecoveryNum, isReset ? 0 : GetEnergyRecoveryNum() + num);
    public int GetEnergyBuyNum() => userDataVo.energyBuyNum;
    public void SetEnergyBuyNum(int num = 1, bool isReset = false) => Change(ref userDataVo.energyBuyNum, isReset ? 0 : GetEnergyBuyNum() + num);
}
