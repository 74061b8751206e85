/// <summary>Seconds that roll, shown as minutes and seconds.</summary>
public sealed class TimeAutoScrollNumber : UIAutoScrollNumber
{
    public override string FormatData(int number) => $"{number / 60}:{number % 60:00}";
}
