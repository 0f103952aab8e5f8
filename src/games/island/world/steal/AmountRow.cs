namespace GameLogic.Corvessa;

/// <summary>An icon and the amount to the right of it, which stay centred together whatever their widths.</summary>
readonly record struct AmountRow(Image Icon, Text Label)
{
    /// <summary>Shows the row with that text, or hides it.</summary>
    public void Fill(bool isShown, string text)
    {
        SlotUi.Show(isShown, Icon, Label);
        Label.Text = text;
    }

    /// <summary>The icon goes left of its point by half the label's width, the label right of its point by half the icon's.</summary>
    public void Place(Vector2 iconPoint, Vector2 labelPoint)
    {
        var iconWidth = Icon.Object.Size.X * Icon.Object.LocalScale.X;
        Icon.Object.LocalPosition = new Vector3(iconPoint.X - Label.PreferredWidth / 2, iconPoint.Y, 0);
        Label.Object.LocalPosition = new Vector3(labelPoint.X + iconWidth / 2, labelPoint.Y, 0);
    }
}
