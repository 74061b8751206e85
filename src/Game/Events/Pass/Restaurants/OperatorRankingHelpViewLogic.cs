/*
 * Shows the ranking's help through the inherited dialog, changing only the prefab.
 */
using QTK;

[PrefabPath("OperatorRankingHelpView")]
public sealed class OperatorRankingHelpViewLogic : HelpViewLogic;
