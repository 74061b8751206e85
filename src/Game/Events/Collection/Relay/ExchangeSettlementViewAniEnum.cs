/// <summary>
/// Selects the clip a results tag plays: begin, over or touch.
/// </summary>
public enum ExchangeSettlementViewAniEnum { Ani_begin, Ani_over, Ani_touch }
