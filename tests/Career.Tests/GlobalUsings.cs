global using System.Numerics;
global using Common;
global using HV;
global using Platform;
global using Support.Competitions;
