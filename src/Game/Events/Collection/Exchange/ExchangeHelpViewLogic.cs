/*
 * Reports the help's opening, with StoreReports.Level, and its closing to analytics; only the exit
 * also runs the inherited code.
 */
using QTK;

[PrefabPath("ExchangeHelpView")]
public sealed class ExchangeHelpViewLogic : HelpViewLogic
{
    public override void OnEnter()
    {
        AnalyticInit.Send("g_exchange_instructions_open", new { g_level_id = StoreReports.Level });
        AudioManager.Instance.PlayEffect("sound_main_xingxingyindao");
    }

    public override void OnExit()
    {
        AnalyticInit.Send("g_exchange_instructions_close", new { });
        base.OnExit();
    }
}
