/*
 * Takes its behaviour from HelpViewLogic and only names the prefab.
 */
using QTK;

[PrefabPath("TakeawayHelpView")]
public sealed class TakeawayHelpViewLogic : HelpViewLogic;
