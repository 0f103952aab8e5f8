global using System.Numerics;
global using ProjectBase.Common;
global using Slot_Base;
global using static PelmaRosk.YR_GameDefine;
global using static Slot_Base.SlotSounds;
