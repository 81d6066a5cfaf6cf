namespace HV;

/// <summary>Sells a player.</summary>
public sealed class Win_SalePlayer : TransferDialog;
