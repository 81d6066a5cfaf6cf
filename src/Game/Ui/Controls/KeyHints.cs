namespace HV;

/// <summary>
/// Shows below a window what its keys do, for the keyboard or for a gamepad, whichever was used last. Who uses the mouse sees what to click.
/// </summary>
public sealed class KeyHints : Component
{
    private const string Folder = "Assets/GameData/UI/GUI/";
    private const float Gap = 12;

    /// <summary>Each as keys|gamepad buttons|id of a text, such as "Q E|LB RB|turn_page".</summary>
    public List<string> hints = [];

    /// <summary>Takes the place of the keys while the mouse is used.</summary>
    [Optional] public SceneObject? forPointer;

    private readonly List<SceneObject> forKeys = [], forPads = [];
    private readonly List<StringID> texts = [];
    private readonly List<SceneObject[]> partsOf = [];
    private SceneObject line = null!;
    private bool forPad, forMouse;

    /// <summary>Tells something else of the keys of one hint.</summary>
    public void SetText(int hint, string id) => texts[hint].SetString(id);

    /// <summary>Tells what the back key does, where it has a hint.</summary>
    public void SetBackText(string id)
    {
        if (Find("Esc") is >= 0 and var hint) SetText(hint, id);
    }

    /// <summary>Takes away the hint of the keys that turn pages, when there is nothing to turn.</summary>
    public void HidePageKeys()
    {
        foreach (var part in partsOf.ElementAtOrDefault(Find("Q E")) ?? [])
        {
            forKeys.Remove(part);
            forPads.Remove(part);
            part.SetActive(false);
        }
    }

    protected override void Awake()
    {
        line = Owner.FindDeep("keys")!;
        foreach (var hint in hints)
        {
            var before = line.Children.Count;
            var parts = hint.Split('|');
            Add(line, parts[0], "KeyCap", forKeys);
            Add(line, parts[1], "PadDisc", forPads);
            var text = ResourcesManager.Instance.LoadPrefab(Folder + "Hint")!.Clone(line);
            // a label shows the text of the id that it holds
            text.Get<Label>()!.text = parts[2];
            texts.Add(text.Add<StringID>());
            new SceneObject("gap", line, ui: true).Rect.SizeDelta = new Vector2(Gap);
            partsOf.Add([.. line.Children.Skip(before)]);
        }
    }

    protected override void Update()
    {
        if ((forPad, forMouse) != (Input.PadUsed, Input.PointerUsed)) Show();
    }

    protected override void OnEnable() => Show();

    private static void Add(SceneObject line, string names, string template, List<SceneObject> made)
    {
        foreach (var name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var cap = ResourcesManager.Instance.LoadPrefab(Folder + template)!.Clone(line);
            cap.GetInChildren<Label>()!.text = name;
            made.Add(cap);
        }
    }

    private int Find(string keys) => hints.FindIndex(hint => hint.StartsWith(keys + "|", StringComparison.Ordinal));

    private void Show()
    {
        (forPad, forMouse) = (Input.PadUsed, Input.PointerUsed);
        forPointer?.SetActive(forMouse);
        line.SetActive(!forMouse);
        foreach (var cap in forKeys) cap.SetActive(!forPad);
        foreach (var cap in forPads) cap.SetActive(forPad);
    }
}
