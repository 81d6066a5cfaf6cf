namespace ContentBuilder.People;

/// <summary>Where hair begins: elevation at the forehead, how far the temples recede, elevation at the nape.</summary>
public readonly record struct Hairline(float Front, float Recess = 0, float Nape = -27);
