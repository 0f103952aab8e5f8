/*
 * Registers with QualityFactory on start, which calls back at once with the present level, and
 * looks up the flag for that level.
 */
using ProjectBase.Common.Global;

/// <summary>Shows an object at some quality levels only.</summary>
public class QualityActive : Script, IQualityActiveInterface
{
    public SceneObject mScenode;
    public bool veryLowActive = true, lowActive = true, mediumActive = true, highActive = true, veryHighActive = true, ultraActive = true;

    protected override void OnStart() => QualityFactory.RegisterQualityActive(this);

    public void SetQualityActive(QualityLevel eLevel)
    {
        // Must keep the order of QualityLevel, whose number is the index.
        bool[] shown = [veryLowActive, lowActive, mediumActive, highActive, veryHighActive, ultraActive];
        // As a uint a negative level becomes huge, so one comparison covers both ends.
        if (mScenode != null && (uint)eLevel < shown.Length)
            mScenode.Active = shown[(int)eLevel];
    }
}
