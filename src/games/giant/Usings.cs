global using System.Numerics;
global using Slot_Base;
global using static Giant.KD_GameDefine;
global using static Slot_Base.SlotSounds;
global using SoundClip = Giant.KD_GameDefine.SoundClip;
