/*
 * Takes its behaviour from HelpViewLogic and adds only the prefab.
 */
using QTK;

[PrefabPath("ChristmasHelpView")]
public sealed class ChristmasHelpViewLogic : HelpViewLogic;
