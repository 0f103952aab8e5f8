using System.Numerics;
using MobrixBase.MsgBox.Interface;
using ProjectBase.Common;

namespace HG;

/// <summary>The framework's box, except that a single button sits slightly higher and a timed tip ends with the cancel action.</summary>
public class HG_MsgBoxPanel : MsgBoxPanel
{
    protected override Vector3 Alone => new(0, -94, 0);

    protected override void EndTip() => CallClickCancel();
}
