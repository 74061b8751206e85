/*
 * Binds the help prefab of the shop of looks to the shared help view.
 */
using QTK;

[PrefabPath("MoneyForSkinHelpView")]
public sealed class MoneyForSkinHelpViewLogic : HelpViewLogic;
