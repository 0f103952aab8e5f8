namespace Billiards;

/// <summary>A panel that lies hidden until it is asked for, and has a button that closes it.</summary>
public abstract class BLD_Popup : Script
{
    public void Hide() => Object.Active = false;

    public void OnClick_Close()
    {
        BLD_SoundManage.PlayBtnSound();
        Hide();
    }
}
