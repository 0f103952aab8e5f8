namespace Walks;

public class EveningTests
{
    [Fact]
    public void WhatOneEveningBringsIsThereTheNextDay()
    {
        var data = Directory.CreateTempSubdirectory("evening-").FullName;
        Play("evening", "640x360");
        Play("next-day", "360x640");
        // Deleted only after a success, because the logs of a failure are needed.
        Directory.Delete(data, true);

        void Play(string walk, string size)
        {
            var problem = WalkRun.Play($"tests/walks/hall/{walk}.walk", walk, "--data", data, "--size", size);
            Assert.True(problem == "", $"{problem}\nThe logs are in {data}");
        }
    }
}
