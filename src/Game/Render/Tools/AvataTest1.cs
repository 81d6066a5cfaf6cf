/*
 * Dresses one model from on-screen controls. Start waits and then runs init, which creates the
 * supplier and binds the controls; binding writes each starting choice into the supplier, and init
 * then paints once. After that a changed control goes through Applying: a setter writes to the
 * supplier's kit or look and to a result label, and ApplySinglePlayer paints the model. Apart from
 * this, Update turns and moves the model and switches the camera.
 */
using static HV.TeamAvatarHelper;

namespace HV;

/// <summary>A developers' tool: edits the looks of one player, and shows each choice as the definition files write it.</summary>
public sealed partial class AvataTest1 : Component
{
    public const string Scene = "Scenes/AvataTest1";

    private const string HairFolder = "Assets/Models/player2021/Textures/hair/";
    /// <summary>
    /// The minus sign makes a drag of 100 pixels to the right a turn of -10 degrees.
    /// </summary>
    private const float StartSeconds = 2, DegreesAPixel = -.1f;

    public Transform Camera = null!, player = null!;

    /// <summary>The part of the window that is free of controls; there the pointer turns and moves the model.</summary>
    public RectTransform stage = null!;

    public Dropdown Up = null!, down = null!, sock = null!, shoe = null!;
    public ColourSliders up1 = null!, up2 = null!, down1 = null!, down2 = null!, sock1 = null!, sock2 = null!;
    public Label upResult = null!, downResult = null!, sockResult = null!, shoeResult = null!;
    public Label faceResult = null!, skinResult = null!, eyeResult = null!, eyebrowResult = null!;
    public Label hairResult = null!, BeardResult = null!, headDataResult = null!;
    public Dropdown faceInput = null!, skinInput = null!, eyeInput = null!, eyebrowInput = null!;
    public Dropdown hairInput = null!, hairColor = null!, BeardInput = null!, genderResult = null!;
    public Slider headData1 = null!, headData2 = null!, headData3 = null!, headData4 = null!;
    public Slider headData5 = null!, headData6 = null!, headData7 = null!, headData8 = null!;
    public Slider headData9 = null!, headData10 = null!, headData11 = null!, headData12 = null!;
    public Slider headData13 = null!, headData14 = null!, headData15 = null!, headData16 = null!;
    public RawImage hairPicture = null!;
    public Graphic hairSwatch = null!;

    private ActionPlayerTextureSupplier? supplier;
    /// <summary>
    /// Where the pointer was in the last frame of a drag that began on the stage; null while there
    /// is no such drag.
    /// </summary>
    private Vector2? pos;
    private bool FoceHead;
    /// <summary>
    /// The hair choices while the gender is not female, read from the model in init.
    /// </summary>
    private string[] hairs = [];

    /// <summary>The controls are filled and bound.</summary>
    public bool IsReady { get; private set; }

    private PlayerRender Model => player.Owner.Get<PlayerRender>()!;
    /// <summary>
    /// Returned by reference, so that an assignment through Kit or Look lands in the supplier's own
    /// field. The supplier is null until init has created it, so neither may be used earlier.
    /// </summary>
    private ref PlayerKitPathInfo Kit => ref supplier!.kitPathInfo;
    private ref PlayerAppearancePathInfo Look => ref supplier!.appearancePathInfo;

    /// <summary>
    /// The order here is the order of the numbers in HeadData and in headDataResult.
    /// </summary>
    private Slider[] HeadSliders =>
    [
        headData1, headData2, headData3, headData4, headData5, headData6, headData7, headData8,
        headData9, headData10, headData11, headData12, headData13, headData14, headData15, headData16,
    ];

    public void init()
    {
        Load();
        string[] number = [$"{coatNumberFolder}black_outline/1.png"];
        var look = new PlayerAppearancePathInfo
        {
            SkinPath = GetSkinPathByName("skin_southeuropean"),
            FaceTexturePaths = GetFacePathByName("face_northeuropean3"),
            EyePath = $"{eyeFolder}eye_darkblue.png",
            CoatNumberPath = number,
            ShortsNumberPath = number,
        };
        supplier = new ActionPlayerTextureSupplier(new PlayerKitPathInfo { ShoePath = GetShoePathByName("shoe") }, look, IsFemale: false);
        // Must come before BindLook, which fills the hair list from it when it binds the gender.
        hairs = [.. Model.hairProto!.Children.Select(static hair => hair.Name).Where(static name => name.StartsWith("hair_", StringComparison.Ordinal))];
        BindKit();
        BindLook();
        IsReady = true;
        ApplySinglePlayer();
    }

    /// <summary>
    /// The style is the number in the file name, counted from 1, and not the dropdown's index.
    /// </summary>
    public void SetCoat(int style, Color main, Color auxil) => Kit.Coat = Piece(coatFolder, $"jersey_up_white{style}", main, auxil, upResult);
    public void SetShorts(int style, Color main, Color auxil) => Kit.Shorts = Piece(shortsFolder, $"jersey_down_white{style}", main, auxil, downResult);
    public void SetSock(int style, Color main, Color auxil) => Kit.Sock = Piece(sockFolder, $"sock_white{style}", main, auxil, sockResult);
    /// <summary>
    /// Takes an index into Shoes, unlike the styles above: 0 gives "shoe" and 2 gives "shoe_4". The
    /// assignment inside the argument puts the same name on the label that goes into the path.
    /// </summary>
    public void SetShoe(int option) => Kit.ShoePath = GetShoePathByName(shoeResult.text = option == 0 ? "shoe" : $"shoe_{Shoes[option]}");
    public void ChangeFace(string name) => Look.FaceTexturePaths = GetFacePathByName(faceResult.text = name);
    public void ChangeSkin(string name) => Look.SkinPath = GetSkinPathByName(skinResult.text = name);
    public void ChangeEye(string name) => Look.EyePath = $"{eyeFolder}{eyeResult.text = name}.png";
    public void ChangeEyebrow(string name) => Look.eyebrow = $"{eyeBrowFolder}{eyebrowResult.text = name}.png";
    public void ChangeBeard(string name) => Look.beard = GetBeardPathByName(BeardResult.text = name);

    /// <summary>
    /// The picture is only a preview beside the mesh name; when its texture can't be loaded, an
    /// error is logged and the picture is set to null.
    /// </summary>
    public void ChangeHair(string name)
    {
        Look.HairMeshName = hairResult.text = name;
        hairPicture.texture = TexturePool.Instance.LoadTexture2D($"{HairFolder}{name}.png");
    }

    /// <summary>
    /// One index picks from both the hair colours and the spec colours, so BindLook offers no more
    /// entries than the shorter of the two has.
    /// </summary>
    public void OnHairColorSetect(int index)
    {
        var colours = GetHairColorByIndex(index);
        Look.HairColor = hairSwatch.color = colours[0];
        Look.HairDarkColor = colours[1];
        Look.HairSpecColor = GetHairSpecColorByIndex(index);
    }

    /// <summary>Reads all sixteen sliders, whichever was moved.</summary>
    public void ChangeHead(float value)
    {
        // The cast cuts off the fraction: a slider at 0.257 gives 25. HeadData gets the cut values
        // too, so the model shows exactly what the label says.
        var weights = Array.ConvertAll(HeadSliders, static slider => (int)(slider.value * 100));
        Look.HeadData = Array.ConvertAll(weights, static weight => (float)weight);
        headDataResult.text = string.Join(',', weights);
    }

    public void ChangeHairOption(bool female)
    {
        // Bind adds a handler each time. Without clearing, the old one would also run and look the
        // index up in the other gender's list.
        hairInput.onChange.Clear();
        Bind(hairInput, female ? FemaleHair : hairs, ChangeHair);
    }

    /// <summary>
    /// Hands over the whole supplier, whichever part changed. The setters don't paint by
    /// themselves, so code that calls one directly has to call this afterwards.
    /// </summary>
    public void ApplySinglePlayer()
    {
        TeamAvatarHelper.ApplySinglePlayer(Model, supplier!, hairAtlas: false, OnlyApplyHD: true);
        Model.SwitchLod(high: true);
        Halvorine.UnloadUnusedAssets();
    }

    /// <summary>
    /// Cuts instead of rounding, so .5 becomes 127, and leaves out alpha.
    /// </summary>
    public static string colorStr(Color colour) => $"{(int)(colour.R * 255)},{(int)(colour.G * 255)},{(int)(colour.B * 255)}";

    public void rotatePlayer()
    {
        // The pattern matches exactly one touch, so a second finger ends the drag.
        var isHeld = Input.Touches is [{ Phase: not TouchPhase.Ended }];
        // Turns by the movement since the last frame only, because pos is renewed below: 30 pixels
        // to the right give -3 degrees.
        if (isHeld && pos is { } last) player.Rotation = Turn.Euler(0, (Input.Pointer.X - last.X) * DegreesAPixel, 0) * player.Rotation;
        var begins = Input.Touches is [{ Phase: TouchPhase.Began }] && stage.Contains(Input.Pointer);
        // A drag has to begin on the stage but may leave it; once the touch ends, pos becomes null
        // and the next drag starts without a jump.
        pos = begins || (isHeld && pos != null) ? Input.Pointer : null;
    }

    protected override void Start()
    {
        ResourcesManager.Instance.Initialize();
        Run(MonoHelper.delayAction(StartSeconds, init));
    }

    protected override void Update()
    {
        rotatePlayer();
        // Moves along the fixed Z axis, however the model is turned.
        if (stage.Contains(Input.Pointer)) player.Position += Vector3.UnitZ * Input.Axis("Mouse ScrollWheel");
        if (Input.KeyDown('h')) ToggleHead();
    }

    /// <summary>
    /// The label gets the name without folder and extension. Coat style 2 in white and black reads
    /// "jersey_up_white2|255,255,255|0,0,0".
    /// </summary>
    private static Cloth Piece(string folder, string name, Color main, Color auxil, Label result)
    {
        result.text = $"{name}|{colorStr(main)}|{colorStr(auxil)}";
        return new Cloth { ClothPath = $"{folder}{name}.tga", MainColor = main, AuxilColor = auxil };
    }

    private void ToggleHead()
    {
        FoceHead = !FoceHead;
        var head = player.Owner.FindDeep("Bip01 Head")!.Transform;
        // The close-up is worked out once, from where the head is when the key is pressed: one
        // step in front of it, looking back.
        Camera.Position = FoceHead ? head.Position + head.Forward : new Vector3(0, 1.8f, -2.39f);
        if (FoceHead) Camera.LookAt(head.Position);
        else Camera.Euler = new Vector3(12, 0, 0);
    }

    /// <summary>
    /// The supplier and the look each hold the flag, so both are set. Changing the list also
    /// selects its first hair, which is thus in the look before the model is painted.
    /// </summary>
    private void ChangeGender(int index)
    {
        supplier!.IsFemale = Look.IsFemale = index != 0;
        ChangeHairOption(supplier.IsFemale);
        Model.ResetFemaleFlag();
    }

    private void BindKit()
    {
        BindPiece(Up, Coats, up1, up2, SetCoat);
        BindPiece(down, Shorts, down1, down2, SetShorts);
        BindPiece(sock, Socks, sock1, sock2, SetSock);
        BindIndex(shoe, Shoes, SetShoe);
    }

    private void BindLook()
    {
        Bind(faceInput, faces, ChangeFace);
        Bind(skinInput, skins, ChangeSkin);
        Bind(eyeInput, eyes, ChangeEye);
        Bind(eyebrowInput, eyebrows, ChangeEyebrow);
        Bind(BeardInput, Beards, ChangeBeard);
        var hairColors = Enumerable.Range(0, Math.Min(HairColorCount, HairSpecColorCount));
        BindIndex(hairColor, [.. hairColors.Select(static index => $"<color=#FFFFFF>{index}</color>")], OnHairColorSetect);
        // The first call of ChangeGender, made by this binding, also fills hairInput, which is why
        // that list isn't bound above.
        BindIndex(genderResult, Genders, ChangeGender);
        // The sliders have no list to take a first entry from, so their starting values are read
        // here; the argument isn't used.
        ChangeHead(0);
        foreach (var slider in HeadSliders) slider.onChange.Add(Applying<float>(ChangeHead));
    }

    private void BindPiece(Dropdown style, string[] styles, ColourSliders main, ColourSliders auxil, Action<int, Color, Color> set)
    {
        // Index 0 is style 1. The colours are read when the handler runs, so a new style takes on
        // whatever the sliders show then.
        BindIndex(style, styles, index => set(index + 1, main.Colour, auxil.Colour));
        main.Changed += Repaint;
        auxil.Changed += Repaint;

        // Runs the list's handlers again with the same style, so a new colour takes the same path
        // as a new style, painting included.
        void Repaint() => style.onChange.Invoke(style.value);
    }

    private void Bind(Dropdown list, string[] names, Action<string> change) => BindIndex(list, names, index => change(names[index]));

    /// <summary>Fills a list and takes its first entry.</summary>
    private void BindIndex(Dropdown list, string[] options, Action<int> change)
    {
        list.options = [.. options];
        list.SetQuiet(0);
        list.onChange.Add(Applying(change));
        // Called directly and not through Applying, so that filling the lists doesn't paint for
        // each of them; the caller paints when all is set.
        change(0);
    }

    /// <summary>
    /// The change has to come first, or the model would be painted with the previous choice.
    /// </summary>
    private Action<T> Applying<T>(Action<T> change) => value =>
    {
        change(value);
        ApplySinglePlayer();
    };
}
