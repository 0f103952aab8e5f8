using System.Numerics;
using MobrixBase.MsgBox.Interface;
using ProjectBase.Common;

namespace HG;

/// <summary>The framework's box, with a button of its own height, and a timed tip that ends as if it had been cancelled.</summary>
public class HG_MsgBoxPanel : MsgBoxPanel
{
    protected override Vector3 Alone => new(0, -94, 0);

    protected override void EndTip() => CallClickCancel();
}
