/*
 * Drives the framework's asset loader against a local ParcelServer. Get configures the loader and
 * starts it; from then on the loader reports back through SetCurrentProcess, and finally through
 * LoadAssetFinal or LoadAssetError. The button stays off in between, so two loads cannot overlap.
 * Assets are held by AssetUtil under Kind, and PutAway frees them before each new load.
 */
using Hall;
using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;

namespace Showcase;

/// <summary>Brings a pack from a server, as games do at their start, and shows the panel that is in it.</summary>
public sealed class ParcelDesk : Script, IAssetLoadEvent
{
    /// <summary>
    /// Stages must equal the length of the array below, whose index is the stage number that the
    /// loader reports.
    /// </summary>
    const int Kind = 2, Stages = 6;

    static readonly string[] stages = ["Fetching the pack", "Copying the pack", "Unpacking",
        "Asking what is new", "Fetching what is new", "Opening"];

    public Image Bar;
    public Text State, Fetched, Empty;
    public SceneObject Place;
    public Button GetButton;

    ParcelServer server;
    SceneObject warehouse;
    /// <summary>
    /// Whether the next load asks for the zip. An error turns it off, and only emptying the cache
    /// turns it on again.
    /// </summary>
    bool withZip = true;

    protected override void OnCreate()
    {
        // What is fetched stays for the next start, beside what the packer made.
        App.DataFolder = Path.GetFullPath(Path.Combine(App.PackagedFolder, "../../parcel"));
        // The version serves as a folder name here, so the slashes at its ends have to go.
        BRK_AssetLoadXmlMode.StrDownloadDirectory = ResourceFiles.Version.Trim('/');
        server = new ParcelServer(Path.Combine(App.PackagedFolder, "../server"));
        warehouse = new SceneObject("warehouse");
        PutAway();
    }

    protected override void OnDestroy() => server.Dispose();

    void Get()
    {
        PutAway();
        GetButton.Interactable = false;
        // The list starts anew, so the number shown counts the requests of this load alone.
        server.Asked.Clear();
        var mode = new BRK_AssetLoadXmlMode();
        mode.Init("Parcel_AssetBundlesPath", ["parcel"]);
        mode.SetAssetBundleURL(server.Url);
        mode.SetAssetBundleMD5File(BRK_AssetLoadXmlMode.DownloadZipPathCombine("parcel.dat"));
        mode.SetUseAssetFileMD5(true);
        // An empty name means a load without the zip.
        mode.SetDownloadMode(false, withZip ? BRK_AssetLoadXmlMode.DownloadZipPathCombine("parcel.zip") : "");
        warehouse.Add<AssetBundleManifestLoad>().StartLoad(mode, this, Kind, warehouse, false, false);
    }

    void ChangePrice() => server.ChangePrice();

    void SwitchServer(bool on) => server.IsOn = on;

    void Clear()
    {
        PutAway();
        withZip = true;
        // A second press finds no folder, and Delete would throw then.
        if (Directory.Exists(App.DataFolder))
            Directory.Delete(App.DataFolder, true);
        Show("The cache is empty", 0);
    }

    void PutAway()
    {
        // Goes over a copy, since destroying a child may change the list of children.
        foreach (var old in Place.Children.ToArray())
            old.Destroy();
        // Follows the panel's removal, because the panel is a copy that uses these assets.
        AssetUtil.DestoryAsset();
        Empty.Text = "Nothing has come yet";
    }

    public void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress)
    {
        // Item 1 of 4, half done, in stage 1 gives (1 + 0.5) / 4 = 0.375: the text says 37%, and
        // the bar stands at (1 + 0.375) / 6, about 0.23.
        var part = (iCurrentNum + fProgress) / iTotalNum;
        Show($"{stages[iType]}  {(int)(part * 100)}%", (iType + part) / Stages);
    }

    public void LoadAssetError(string error)
    {
        // Games try again without the zip, too.
        withZip = false;
        Empty.Text = error;
        Show("It did not come. Please try again.", 0);
        GetButton.Interactable = true;
    }

    public void LoadAssetFinal()
    {
        // The loaded object stays as the pattern; the copy is what PutAway destroys.
        var panel = ((SceneObject)AssetUtil.GetAsset(Kind, "Parcel")).Copy(Place);
        panel.Child("Price/Amount").Get<Text>().Text = ((TextAsset)AssetUtil.GetAsset(Kind, "price")).Text;
        // Activated after the price is filled in, so the panel never appears with the old text.
        panel.Active = true;
        Empty.Text = "";
        Show("Here it is", 1);
        GetButton.Interactable = true;
    }

    void Show(string state, float progress)
    {
        State.Text = state;
        Bar.FillAmount = progress;
        Fetched.Text = $"Files asked for: {server.Asked.Count}";
    }
}
