/*
 * Turns the server's chat pushes into changes of the chat model and sends the player's own chat
 * requests. A push is written into App.chat first and, for most kinds, announced by an event
 * afterwards, so that listeners read a model that is up to date. The senders are static and need
 * no instance; they change nothing locally.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ObjectUtil } from "@/core/utils/ObjectUtil";
import { ChatVO } from "./ChatVO";
import { type ChatLine, ChatPush, ChatRequest, type ShownThing } from "./protocol";
import { RobotChat } from "./RobotChat";

export class ChatMsgProxy extends MessageProxy {
  private hasHistory = false;

  protected override addEvent(): void {
    const { chat } = App;
    this.listen(ChatPush.line, (line) => {
      const vo = lineOf(line);
      chat.addOneChatVo(vo);
      DispatcherManager.dispatch(GEvent.CHAT_UPDATE, vo);
    });
    // The flag goes up only after restore has run, so the first history arrives with false and a
    // later one, as after a reconnection, with true.
    this.listen(ChatPush.history, (lines) => {
      chat.restore(lines.map(lineOf), this.hasHistory);
      this.hasHistory = true;
    });
    this.listen(ChatPush.horn, ({ horn, free, spoke }) => {
      chat.horn = horn;
      chat.freeLines = free;
      chat.alreadySendOnceChat = spoke;
      DispatcherManager.dispatch(GEvent.CHAT_HORN);
    });
    this.listen(ChatPush.blacklist, (blacklist) => {
      chat.blacklist = blacklist;
      DispatcherManager.dispatch(GEvent.CHAT_FILTER_CHANGE);
    });
    this.listen(ChatPush.worldChatStart, () => RobotChat.instance.startConversation());
    this.listen(ChatPush.robotChat, () => RobotChat.instance.delayRobotChat());
    this.listen(ChatPush.familyLog, (entries) => {
      chat.familyLog = [...entries];
      DispatcherManager.dispatch(GEvent.CHAT_FAMILY_LOG);
    });
    this.listen(ChatPush.deleted, ({ uid }) => chat.deleteChatInfoByUid(uid));
    // A push without owned empties the emoticons instead of leaving undefined in the model.
    this.listen(ChatPush.emoticons, ({ owned = {} }) => {
      chat.espInfo = owned;
      DispatcherManager.dispatch(GEvent.EMOTICON_ESP);
    });
    this.listen(ChatPush.frames, ({ owned, current }) => {
      // The frame in use sits under the key "use" in the same dictionary as the owned ones. Being
      // written last, it wins over an owned entry of that key.
      chat.activateChatFrameDic = { ...owned, use: current };
      DispatcherManager.dispatch(GEvent.CHAT_FRAME_CHANGE);
    });
  }

  /** A line that the player has typed, or an emoticon's code. */
  static sendChatMsg(channel: number, text: string): void {
    App.socket.sendArgs(ChatRequest.say, channel, text);
  }

  static sendItemShow({ mt, st, jt, tid }: ShownThing): void {
    App.socket.sendArgs(ChatRequest.show, { mt, st, jt, tid });
  }

  static sendAddBlackList(uid: number): void {
    App.socket.sendArgs(ChatRequest.block, uid);
  }

  static sendRemoveBlackList(uid: number): void {
    App.socket.sendArgs(ChatRequest.unblock, uid);
  }
}

/**
 * Lays the pushed fields over a new ChatVO, so no two lines share a record.
 */
function lineOf(line: ChatLine): ChatVO {
  const vo = new ChatVO();
  ObjectUtil.oto(line, vo);
  return vo;
}
