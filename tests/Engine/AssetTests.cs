namespace Tests;

public class AssetTests : World
{
    [Fact]
    public void ThingsAreFoundByNameInAnyCaseAndMissingOnesAreNothing()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "greeting.txt"), "Welcome");
        File.WriteAllText(Path.Combine(folder, Assets.Index), new AssetEntry("Greeting", "text", "greeting.txt") + "\n");
        Assets.Open(folder);

        Assert.Equal("Welcome", Assets.Load<TextAsset>("gReeting").Text);
        Assert.Same(Assets.Load<TextAsset>("Greeting"), Assets.Load<TextAsset>("GREETING"));
        Assert.Null(Assets.Load<TextAsset>("farewell"));
        Assert.False(Assets.Has<Texture>("Greeting"));
    }

    [Fact]
    public void WhatIsReadElsewhereArrivesAtTheStartOfATick()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, Assets.Index), new AssetEntry("Greeting", "text", "greeting.txt") + "\n");
        Assets.Open(folder);
        TextAsset got = null;
        Assets.LoadAsync<TextAsset>("greeting", text => got = text);
        Assert.Null(got);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frame.Tick();
            return got is not null;
        }, 5000));
        Assert.Same(got, Assets.Load<TextAsset>("greeting"));
    }
}
