import { push, request } from "@/core/net/messages";
import type { Portraits } from "@/core/player/protocol";
import type { ChatItem, ChatVO } from "./ChatVO";
import type { FamilyLogEntry } from "./text/familyLogText";

/** A line as it travels: the fields of its record that are not at their defaults. */
export type ChatLine = Partial<Omit<ChatVO, "read" | "textFormat">>;

/** What the player wants to show; the server fills in the rest from what they own. */
export type ShownThing = Pick<ChatItem, "mt" | "st" | "jt" | "tid">;

export const ChatPush = {
  /** Cues for the made-up talk that newcomers see. */
  worldChatStart: push(10002),
  robotChat: push(814),
  line: push<ChatLine>(31701),
  /** What was said before the login, oldest first. */
  history: push<ChatLine[]>(31702),
  /** The horns held, the lines to the world that are still free today, and whether the player has said anything today. */
  horn: push<{ horn: number; free: number; spoke: boolean }>(31703),
  /** All blocked players, by account id. */
  blacklist: push<Record<number, 1>>(31704),
  /** A sender whose lines are taken back. */
  deleted: push<{ uid: number }>(31705),
  emoticons: push<Portraits>(31706),
  frames: push<Portraits>(31707),
  /** What has happened in the guild, newest first. */
  familyLog: push<FamilyLogEntry[]>(31708),
};

export const ChatRequest = {
  /** A line that the player has typed, or an emoticon's code. */
  say: request<[channel: number, text: string]>(31701),
  show: request<[thing: ShownThing]>(31702),
  block: request<[uid: number]>(31703),
  unblock: request<[uid: number]>(31704),
};
