namespace ContentBuilder.People;

/// <summary>Where hair begins: elevation at the forehead, how far the temples recede, elevation at the nape and of the sideburn.</summary>
public readonly record struct Hairline(float Front, float Recess = 0, float Nape = -27, float Sideburn = -8);
