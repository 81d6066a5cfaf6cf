namespace HV;

/// <summary>The kind of career whose rules a file of variants holds.</summary>
public enum ConfigVariantID { None = 0, MasterLeague1_0 = 10, SimpleLeague1_0 = 20 }
