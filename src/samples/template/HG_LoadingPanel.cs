/*
 * Shows the loading progress as a percentage and a partly filled image. Creation stores the panel
 * in a static field, so GetInstance gives null before that and callers must check.
 */
using System.Globalization;

namespace HG;

public class HG_LoadingPanel : Script, ILoadingPicture
{
    static HG_LoadingPanel loading;

    public Text textProcess;
    public Image imageProcess;

    public static HG_LoadingPanel GetInstance() => loading;

    protected override void OnCreate() => loading = this;

    public void SetProcess(float process)
    {
        process = Math.Max(process, 0.01f);
        // The cast cuts off decimals: 0.999 shows "99%", and 0, raised to 0.01 above, shows "1%".
        textProcess.Text = ((int)(process * 100)).ToString(CultureInfo.InvariantCulture) + "%";
        imageProcess.FillAmount = process;
    }

    public void ShowUI(bool active, bool mask) => Object.Active = active;
}
