namespace ContentBuilder.World.Squads;

/// <summary>The groups of looks that faces, skins and head shapes are made for.</summary>
public enum Skin { NorthEuropean, SouthEuropean, African, Metis, Asian }
