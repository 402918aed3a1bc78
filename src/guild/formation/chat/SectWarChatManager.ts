import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { singleton } from "@/core/utils/singleton";
import { BETWEEN_EMOTICONS, type GuildWarLine } from "@/social/barrage/guildWarLines";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatVO } from "@/social/chat/ChatVO";
import { emoticonCode, readEmoticons } from "@/social/chat/emoticonCodes";
import { MapChatRequest, MOST_EMOTICONS } from "../protocol";

const MOST_LINES = 30;

/** What is said on the map of a guild's battle (`App.sectwarchat`). */
export class SectWarChatManager {
  chatList: GuildWarLine[] = [];
  /** The lines that wait to drift across the map. */
  barragList: GuildWarLine[] = [];
  /** The emoticons of the line that is being written. */
  curEmoticonTxt: number[] = [];

  static get instance(): SectWarChatManager {
    return singleton(SectWarChatManager);
  }

  hear(line: ChatVO): void {
    if (line.op !== ChatType.CHANNEL_14 || App.chat.checkIsInstall(line)) return;
    const { uid, name, text } = line;
    const emoticons = readEmoticons(text);
    const heard: GuildWarLine =
      emoticons.length > 0
        ? { uid, name, text: emoticons.join(BETWEEN_EMOTICONS), emoticon: true }
        : { uid, name, text };
    this.chatList = [...this.chatList, heard].slice(-MOST_LINES);
    this.barragList.push(heard);
    DispatcherManager.dispatch(GEvent.SECTWAR_CHAT, heard);
  }

  /** Answers whether there was room for one more. */
  pick(emoticon: number): boolean {
    if (this.curEmoticonTxt.length >= MOST_EMOTICONS) return false;
    this.curEmoticonTxt.push(emoticon);
    DispatcherManager.dispatch(GEvent.SECTWAR_INPUT_EMOTICON);
    return true;
  }

  /** Takes back the one at that place of the line. */
  drop(index: number): void {
    this.curEmoticonTxt = this.curEmoticonTxt.toSpliced(index, 1);
    DispatcherManager.dispatch(GEvent.SECTWAR_INPUT_EMOTICON);
  }

  sendEmoticons(): void {
    this.say(this.curEmoticonTxt.map(emoticonCode).join(""));
    this.curEmoticonTxt = [];
    DispatcherManager.dispatch(GEvent.SECTWAR_INPUT_EMOTICON);
  }

  say(text: string): void {
    App.socket.sendArgs(MapChatRequest.say, ChatType.CHANNEL_14, null, null, text);
  }

  /** The map has been left. */
  clear(): void {
    this.chatList = [];
    this.barragList = [];
    this.curEmoticonTxt = [];
  }
}
