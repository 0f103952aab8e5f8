namespace Hall.Tests;

/// <summary>What games find in the host's folder leads them to this very start of the hall.</summary>
public sealed class HostFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void PreferencesThatDoNotReadMakeRoomForNewOnes()
    {
        var file = Path.Combine(folder, "Slot_UserDefault.xml");
        File.WriteAllText(file, "<userDefaultRoot><mus");
        using var services = new Services(new Bank(Path.Combine(folder, "save.json")), folder);
        HostFiles.Install(Path.Combine(AppContext.BaseDirectory, "host"), folder, services);
        Assert.Equal((false, "<userDefaultRoot><mus"), (File.Exists(file), File.ReadAllText(file + ".broken")));
    }

    [Fact]
    public async Task SettingsLeadToTheServicesAndPagesSpeakThePlayersLanguage()
    {
        var bank = new Bank(Path.Combine(folder, "save.json"));
        bank.Update(a => a.Language = 2);
        using var services = new Services(bank, folder, Path.Combine(folder, "cache/pages"));
        HostFiles.Install(Path.Combine(AppContext.BaseDirectory, "host"), Path.Combine(folder, "cache"), services);
        var settings = Directory.GetFiles(Path.Combine(folder, "cache"), "*.conf", SearchOption.AllDirectories)
            .ToDictionary(Path.GetFileName, File.ReadAllText);
        Assert.All(settings.Values, text => Assert.DoesNotContain('{', text));
        Assert.Contains($"http_url_bak = {services.Backup.Url}/web", settings["mobrix_server.conf"]);

        using var browser = new HttpClient();
        var page = settings["game_activity.conf"].Split("btn_open_url = ")[1].Split('\n')[0];
        Assert.Contains("<html lang=\"id\">", await browser.GetStringAsync(page));
        await Assert.ThrowsAsync<HttpRequestException>(() => browser.GetStringAsync(services.Main.Url + "/pages/..%2Fmobrix_server.conf"));
    }
}
