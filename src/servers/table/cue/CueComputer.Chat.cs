/*
 * Turns the opponent's chat and the events of the match into at most one pending message, held in
 * toSay. Answers and remarks both go through MaybeSay, which drops whatever fails its conditions
 * instead of queueing it. SayWhatIsDue runs at the end of each tick, sends the message once its
 * time has come, and starts a quiet period that limits what is accepted next.
 */
using System.Numerics;
using Billiards;
using MobrixCommon.Util;
using MobrixCommon.VO;
using static Billiards.AG_FactoryMessage;

namespace Servers.Table;

/// <summary>The computer player's chat: he mostly answers, and now and then comments on the game.</summary>
public abstract partial class CueComputer
{
    const double AnswerChance = 0.7, RemarkChance = 0.3, AnswerSeconds = 2.5, QuietSeconds = 12;

    /// <summary>The props that anybody may throw.</summary>
    const int FreeProps = 6;

    /// <summary>So many pots in a row earn a compliment.</summary>
    const int FineRun = 3;

    enum Emote : sbyte { Hello = 0, Smitten = 2, Drum = 5, Gloomy = 6, Cheers = 7, Tears = 8 }

    /// <summary>Ids of the quick phrases.</summary>
    enum Phrase : sbyte { GoodLuck = 0, NiceShot = 1, Thanks = 2, WellPlayed = 7 }

    (double At, int Type, WireRecord Record)? toSay;
    double quietUntil;
    int othersRun;

    void ReadChat(int type, byte[] message)
    {
        // Chat under his own seat number is skipped, so he doesn't answer himself, and a prop gets
        // one back only if it was aimed at him.
        if (type == GAME_CHAT_MSG && XConvert.TryToObject(message, out GameChatInfoDef chat) && chat.cTableNumExtra != Seat)
            Answer(GAME_CHAT_MSG, ReplyTo(chat));
        else if (type == GAME_FACE_CHAT_MSG && XConvert.TryToObject(message, out FaceChatMsgDef prop) && prop.cAceptPos == Seat)
            Answer(GAME_FACE_CHAT_MSG, new FaceChatMsgDef { cAceptPos = prop.cSendPos, cType = (sbyte)Random.Next(FreeProps) });
    }

    GameChatInfoDef ReplyTo(GameChatInfoDef chat) => (chat.cChatType, chat.cIndex) switch
    {
        (GameChatInfoDef.QuickPhrase, (sbyte)Phrase.GoodLuck or (sbyte)Phrase.NiceShot or (sbyte)Phrase.WellPlayed) => Chat(Phrase.Thanks),
        (GameChatInfoDef.Emote, (sbyte)Emote.Hello) => Chat(Emote.Hello),
        _ => Chat(Random.GetItems([Emote.Smitten, Emote.Drum, Emote.Cheers], 1)[0]),
    };

    void RemarkOnStart()
    {
        othersRun = 0;
        Remark(Random.Next(2) == 0 ? Chat(Phrase.GoodLuck) : Chat(Emote.Hello));
    }

    void RemarkOnShot(bool isOwn, uint pocketed)
    {
        var isScratch = (pocketed & 1) != 0;
        // Bit n of pocketed stands for ball n, so bit 0 is the cue ball. After a run of 2, a shot
        // with bits 1 and 2 set makes 4 and earns the compliment; a miss, a scratch or his own
        // shot returns it to 0.
        othersRun = isOwn || isScratch || pocketed == 0 ? 0 : othersRun + BitOperations.PopCount(pocketed);
        if (isOwn && isScratch)
            Remark(Chat(Emote.Gloomy));
        else if (othersRun >= FineRun)
            Remark(Chat(Phrase.NiceShot));
    }

    void RemarkOnResult(bool hasWon) => Remark(hasWon ? Chat(Phrase.WellPlayed) : Chat(Emote.Tears));

    static GameChatInfoDef Chat(Phrase phrase) => new() { cChatType = GameChatInfoDef.QuickPhrase, cIndex = (sbyte)phrase, szContent = "" };

    static GameChatInfoDef Chat(Emote emote) => new() { cChatType = GameChatInfoDef.Emote, cIndex = (sbyte)emote, szContent = "" };

    void Answer(int type, WireRecord record) => MaybeSay(AnswerChance, Clock.Now + Pause(AnswerSeconds), type, record);

    /// <summary>Chat is never held back on the other's screen, so he waits until it has shown what he remarks on.</summary>
    void Remark(GameChatInfoDef chat) => MaybeSay(RemarkChance, busyUntil, GAME_CHAT_MSG, chat);

    void MaybeSay(double chance, double at, int type, WireRecord record)
    {
        // The quiet period is compared with the planned time, not with the present: if it ends at
        // 112, an answer planned at 110 for 112.5 is accepted.
        if (toSay == null && at >= quietUntil && Random.NextDouble() < chance)
            toSay = (at, type, record);
    }

    void SayWhatIsDue()
    {
        if (toSay is not { } due || Clock.Now < due.At)
            return;
        toSay = null;
        quietUntil = Clock.Now + QuietSeconds;
        Send(due.Type, due.Record);
    }
}
