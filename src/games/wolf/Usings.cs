global using System.Numerics;
global using Slot_Base;
global using static Slot_Base.SlotSounds;
global using static Wolf.DVNL_GameDefine;
