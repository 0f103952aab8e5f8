namespace Walks;

public class EveningTests
{
    [Fact]
    public void WhatOneEveningBringsIsThereTheNextDay()
    {
        var data = Directory.CreateTempSubdirectory("evening-");
        try
        {
            Assert.Equal("", Play("evening", "640x360"));
            Assert.Equal("", Play("next-day", "360x640"));
        }
        finally
        {
            data.Delete(true);
        }

        string Play(string walk, string size) =>
            WalkRun.Play($"tests/walks/hall/{walk}.walk", walk, "--data", data.FullName, "--size", size);
    }
}
