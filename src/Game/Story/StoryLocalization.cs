/// <summary>Puts the texts of a story in place of their keys.</summary>
public static class StoryLocalization
{
    extension(LocalizedLang)
    {
        public static void SetDialogLocalization(SayDialogData data) => data.dialogId = LocalizedLang.GetStoryValueByKey(data.dialogId);
        public static void SetBubbleLocalization(SayBubbleData data) => data.dialogId = LocalizedLang.GetStoryValueByKey(data.dialogId);
        public static void SetScreenTranLocalization(ScreenTransitionData data) => data.desc = LocalizedLang.GetStoryValueByKey(data.desc);
    }
}
