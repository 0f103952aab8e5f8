global using System.Numerics;
global using Slot_Base;
global using static Giant.KD_GameDefine;
global using SoundClip = Giant.KD_GameDefine.SoundClip;
