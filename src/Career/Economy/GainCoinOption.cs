namespace HV;

/// <summary>Whether an income reaches the balance, the season's book, or both.</summary>
[Flags]
public enum GainCoinOption { GainOnly = 1, KeepAccountsOnly = 2, GainAndKeepAccounts = GainOnly | KeepAccountsOnly }
