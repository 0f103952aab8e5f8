/*
 * Unpacks a zip or builds one, each on a button click. Extract hands the packaged zip to the
 * helper, which reports its progress to Report. Compress writes a zip of the same name into the
 * root folder, from three folders and two single files that must exist there.
 */
using ICSharpCode.SharpZipLib.Zip;
using MobrixBase.AssetLoad;

namespace Sample;

/// <summary>Unpacks the packaged zip into the data folder, and writes one with a password from what lies there.</summary>
public class TestZipFile : Script
{
    const string ZipName = "StreamingAssets.zip";
    const int Done = 2, Failed = 3;

    static readonly string[] folders = ["common", "game", "lobby"], rootFiles = ["StreamingAssets", "StreamingAssets.manifest"];

    public string Password = "";

    protected override void OnFrame()
    {
        if (TestButtons.At(0, "Extract"))
            Extract();
        if (TestButtons.At(50, "Compression"))
            Compress(App.DataFolder, Password);
    }

    static void Extract()
    {
        var helper = ZipFileHelper.create(Path.Combine(App.PackagedFolder, ZipName));
        helper.onExtractProgress = Report;
        helper.extract(App.DataFolder);
    }

    static void Report(long done, long total, int status)
    {
        // The total is raised to at least 1, so that a total of 0 does not divide by zero; 50 of
        // 200 logs 25.
        Log.Info(status is Done or Failed ? $"{status}" : $"{done * 100 / Math.Max(1, total)}");
        if (status is not (Done or Failed))
            Log.Info($"extra res progress: {done} {total} {status}");
    }

    public static void Compress(string root, string password) => SafeFile.Write(Path.Combine(root, ZipName), stream =>
    {
        // Only these folders are searched, not the root itself, so the zip being written there is
        // not packed into itself.
        var inFolders =
            folders.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(root, folder), "*", SearchOption.AllDirectories));
        // Disposed when the lambda ends, which writes the zip's closing directory; without that
        // the archive could not be read.
        using var zip = new ZipOutputStream(stream) { Password = password };
        foreach (var file in inFolders.Concat(rootFiles.Select(name => Path.Combine(root, name))))
        {
            // Names are relative to the root, so that unpacking restores the same folders:
            // game/a.bin below the root is stored as "game/a.bin".
            zip.PutNextEntry(new ZipEntry(ZipEntry.CleanName(Path.GetRelativePath(root, file))));
            zip.Write(File.ReadAllBytes(file));
        }
    });
}
