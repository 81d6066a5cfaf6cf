namespace HV;

/// <summary>The widgets of one tab of the data editor.</summary>
public sealed class EditorPage : Component
{
    /// <summary>Holds the items; its first child is copied as needed.</summary>
    public SceneObject Content = null!;

    public ScrollView list = null!;

    /// <summary>The head of the page: what is listed, and the button that unfolds a chooser with its two faces.</summary>
    public Button btn_choseEvent = null!;
    public Label eventName = null!;
    public SceneObject fold = null!, show = null!;

    /// <summary>The list takes the whole page.</summary>
    public void HideHeader()
    {
        btn_choseEvent.Owner.SetActive(false);
        list.Owner.Rect.Fill();
    }

    public void ShowFolded(bool folded)
    {
        fold.SetActive(folded);
        show.SetActive(!folded);
    }
}
