namespace HV;

/// <summary>A tunable value and the text it has until another arrives.</summary>
public readonly record struct ABTestItem(string keyname, string defaultvalues);
