namespace PelmaRosk;

/// <summary>A slider and its label in a developer's layout.</summary>
public class YR_SpeedSlide : Script
{
    public Slider m_slider;
    public Text m_text;
}
