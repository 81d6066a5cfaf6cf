/*
 * Finds or compiles the program for a material's pass and keywords, then fills its uniforms and
 * textures. Use must come before Set, because numbers go to the program in use. The field current
 * saves repeated binding, and whoever binds a program elsewhere has to call Forget.
 */
using Silk.NET.OpenGL;

namespace Platform.Desktop;

/// <summary>Compiles the forms of shaders when they are first drawn, and sets their values.</summary>
internal sealed class GlPrograms(GL gl, GlTextures textures)
{
    private readonly record struct Form(Shader Shader, int Pass, int Keywords, bool Bones, bool Cheap);

    /// <summary>
    /// A failed form is stored as null, so it is compiled and logged once and not in each frame.
    /// </summary>
    private readonly Dictionary<Form, GlProgram?> known = [];
    private GlProgram? current;

    /// <summary>Ready to draw; null when the shader has no working program, which was logged.</summary>
    public GlProgram? Use(Material material, int pass, bool bones)
    {
        var keywords = material.Keywords | Shader.GlobalKeywords(material.Shader);
        var form = new Form(material.Shader, pass, keywords, bones, material.Shader.MaxLevel is >= 0 and <= 100);
        if (!known.TryGetValue(form, out var program)) known[form] = program = Make(form);
        if (program != null && program != current)
        {
            program.Use(gl);
            current = program;
        }
        return program;
    }

    /// <param name="picture">Takes the place of the main texture, if any.</param>
    public void Set(GlProgram program, Material material, PropertyBlock? block, Texture? picture = null)
    {
        foreach (var slot in program.Slots)
        {
            var id = slot.Property.Id;
            // The first source that knows the property wins: the block, then the material, then
            // the global values, and last the property's default.
            if (block == null || !block.TryGet(id, out var value))
                if (!material.Values.TryGet(id, out value) && !Shader.Globals.TryGet(id, out value)) value = new(slot.Property.Default);
            if (slot.Size == 0) textures.Bind(slot.Unit, picture != null && id == PropertyNames.MainTex ? picture : value.Texture);
            else if (value.Numbers != slot.Last) Set(slot, value.Numbers);
        }
    }

    /// <summary>Others used the driver: trust nothing that was set before.</summary>
    public void Forget() => current = null;

    private void Set(GlSlot slot, Vector4 v)
    {
        slot.Last = v;
        switch (slot.Size)
        {
            case 1: gl.Uniform1(slot.Location, v.X); break;
            case 2: gl.Uniform2(slot.Location, v.X, v.Y); break;
            case 3: gl.Uniform3(slot.Location, v.X, v.Y, v.Z); break;
            default: gl.Uniform4(slot.Location, v.X, v.Y, v.Z, v.W); break;
        }
    }

    private GlProgram? Make(Form form)
    {
        // A shader without source gives null without a log entry.
        if (form.Shader.Source == "") return null;
        var head = "#version 330 core\n";
        if (form.Pass > 0) head += $"#define PASS{form.Pass}\n";
        if (form.Bones) head += "#define BONES\n";
        if (form.Cheap) head += "#define CHEAP\n";
        // Bit i stands for keyword i: the value 5 defines keywords 0 and 2.
        for (var i = 0; i < form.Shader.Keywords.Count; i++)
            if ((form.Keywords >> i & 1) != 0) head += $"#define {form.Shader.Keywords[i]}\n";
        try
        {
            // The constructor binds the new program itself, even if it fails later, so current no
            // longer tells the truth.
            current = null;
            return new GlProgram(gl, form.Shader, head);
        }
        catch (GraphicsException e)
        {
            Log.Error(e.Message);
            return null;
        }
    }
}
