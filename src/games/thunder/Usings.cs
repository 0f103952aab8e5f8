global using System.Numerics;
global using MobrixCommon.Util;
global using ProjectBase.Common.Global;
global using Slot_Base;
global using static Slot_Base.CascadeDefine;
global using static Slot_Base.SlotSounds;
global using static Thunder.Torvax_GameDefine;
