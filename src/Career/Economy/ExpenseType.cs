namespace HV;

/// <summary>Stored in saves: never renumber.</summary>
public enum ExpenseType { PlayerSalary, ScoutSearch, PlayerTransfer, Count }
