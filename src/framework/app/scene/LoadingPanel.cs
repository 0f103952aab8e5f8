using System.Numerics;

namespace ProjectBase.Common;

/// <summary>A plain loading bar.</summary>
public class LoadingPanel : Script, ILoadingPicture
{
    const float Width = 800, Height = 20;

    static LoadingPanel loading;

    public Image imageProcess;

    public static LoadingPanel GetInstance() => loading;

    protected override void OnCreate() => loading = this;

    public void SetProcess(float process) => imageProcess.Object.Size = new Vector2(Width * Math.Max(process, 0.01f), Height);

    public void ShowUI(bool active, bool mask) => Object.Active = active;
}
