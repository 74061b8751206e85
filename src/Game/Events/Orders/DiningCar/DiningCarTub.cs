/// <summary>One flavour on the car's counter: its letters, and how many of them make an ice cream.</summary>
public sealed class DiningCarTub : Component
{
    public Transform m_EffectPos;
    public Text m_OwnNum, m_NeedNum;
    public GameObject m_ItemBg;
    public Image m_ItemIcon, m_NeedIcon;
    public Color enough, tooFew;

    public void Show(int owned, int cost)
    {
        (m_OwnNum.Value, m_NeedNum.Value) = (OrderScreenLogic.Digits(owned), OrderScreenLogic.Digits(cost));
        m_NeedNum.Color = owned < cost ? tooFew : enough;
        m_ItemBg.SetActive(owned > 0);
    }
}
