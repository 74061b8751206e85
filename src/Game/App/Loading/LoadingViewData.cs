/// <summary>The loading screens need to know nothing.</summary>
public class LoadingViewData;
