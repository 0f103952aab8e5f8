using System.Numerics;

namespace Billiards;

/// <summary>The chat panel: a tab of phrases and a tab of emotes. It keeps the tab that was open last.</summary>
public class ChatLayer : Script
{
    const int EmoteColumns = 3;
    const float PhraseStep = -54.4f;

    static readonly Vector2 emoteStep = new(130, -162);

    Button m_btnWord, m_btnEmotion;
    SceneObject m_goWordView, m_goEmotionView;
    bool m_bIsAwake;

    protected override void OnCreate()
    {
        Object.GetOrAdd<EventTrigger>().Up.Add(EventTrigger_OnPointerUp);
        // A trigger without handlers keeps releases from the surroundings, which would close the panel.
        Object.Child("Chat_BG").GetOrAdd<EventTrigger>();
        m_btnWord = Object.Child("button_chat").Get<Button>();
        m_btnWord.Click.Add(OnClick_Word);
        m_btnEmotion = Object.Child("button_bq").Get<Button>();
        m_btnEmotion.Click.Add(OnClick_Emotion);
        m_goWordView = Object.Child("Chat_Layer");
        m_goEmotionView = Object.Child("BQ_Layer");
        for (var id = 0; id < EB_ChatData.Choices; id++)
        {
            var cell = new Vector2(id % EmoteColumns, id / EmoteColumns);
            AddItem<EB_ChatEmotion>(m_goEmotionView.Child("RigmoAni"), id, cell * emoteStep).SetEmotionID(id);
            AddItem<EB_ChatWord>(m_goWordView.Child("TextItem"), id, new Vector2(0, id * PhraseStep)).SetWrodInfo(id);
        }
        OnClick_Emotion();
        m_bIsAwake = true;
        Hide();
    }

    public void Show() => Object.Active = true;

    public void Hide() => Object.Active = false;

    public void OnClick_Word() => Select(m_btnWord);

    public void OnClick_Emotion() => Select(m_btnEmotion);

    public void Refresh()
    {
        RefreshTab(m_btnWord, m_goWordView);
        RefreshTab(m_btnEmotion, m_goEmotionView);
    }

    /// <summary>Selects a tab by disabling its button.</summary>
    void Select(Button tab)
    {
        if (m_bIsAwake)
            BLD_SoundManage.PlayBtnSound();
        m_btnWord.Enabled = tab != m_btnWord;
        m_btnEmotion.Enabled = tab != m_btnEmotion;
        Refresh();
    }

    static void RefreshTab(Button tab, SceneObject view)
    {
        tab.Object.Child("NormalNode").Active = tab.Object.Get<Image>().Touchable = tab.Enabled;
        tab.Object.Child("SelectedNode").Active = view.Active = !tab.Enabled;
    }

    /// <summary>Adds an item to a tab. Number 0 is the one in the layout; the others are copies of it.</summary>
    static T AddItem<T>(SceneObject first, int id, Vector2 offset) where T : Component, new()
    {
        if (id == 0)
            return first.Add<T>();
        var item = first.Copy(first.Parent);
        item.Name = $"{first.Name}_{id}";
        item.LocalPosition = first.LocalPosition + new Vector3(offset, 0);
        return item.Get<T>();
    }

    void EventTrigger_OnPointerUp(UiEventData eventData)
    {
        BLD_SoundManage.PlayBtnSound();
        Hide();
    }
}
