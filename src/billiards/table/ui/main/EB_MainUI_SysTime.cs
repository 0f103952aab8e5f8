namespace Billiards;

/// <summary>The time of day, in a corner of the table.</summary>
public class EB_MainUI_SysTime : Script
{
    Text m_textTime;

    protected override void OnCreate() => m_textTime = Object.Get<Text>();

    public void ShowTime()
    {
        StopAll();
        Run(Tick());
    }

    IEnumerator<Wait> Tick()
    {
        while (true)
        {
            var now = DateTime.Now;
            m_textTime.Text = $"{now.Hour:D2}:{now.Minute:D2}";
            yield return Wait.Seconds(1);
        }
    }
}
