/*
 * Hands a list entry its language, image loader and owner.
 */
using QTK;

public sealed class ChooseLanguageItemData
{
    public string language = "";
    public ResLoader resLoader;
    public ChooseLanguageViewLogic parentViewLogic;
}
