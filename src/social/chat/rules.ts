import { NINE_SWORDS } from "@/collection/nineSwords/protocol";
import { CHAT_GATES, isGlobalChatDay, LOCAL_CHAT_REBIRTH, passesChatGate } from "@/core/switches/chatGateRules";
import { ChatType } from "./ChatType";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The chapter from which players may chat. */
    CHAT_CH: number;
    /** Seconds between two lines of a player. */
    CHAT_INTERVAL: number;
  }
}

export const CHAT_SWITCH = 220;
export const MAX_LINE_LENGTH = 38;
/** The players whom one can block. */
export const MOST_BLOCKED = 99_999;

/** The festive signs beside the news of activations. */
export const ActivationSign = { Lantern: 1, Crackers: 2, Knot: 3 } as const;

/** After this many lines to the world in a day, each takes a horn. */
export const FREE_WORLD_LINES = 30;
export const HORN = 111901501;

/** How many seconds pass until a player may show another piece. Swords are shown more readily. */
export const showPause = ({ mt }: { mt?: number }): number => (mt === NINE_SWORDS ? 60 : 120);

/** What the gates of the channels ask of a speaker. */
export interface Speaker {
  svip: number;
  chapter: number;
  rebirth: number;
  isOpen(switchId: number): boolean;
}

/** The channels that players type into, each with its rule. Private lines go another way. */
const CHANNEL_RULES: Readonly<Record<number, (speaker: Speaker) => boolean>> = {
  [ChatType.CHANNEL_2]: (speaker) => isGlobalChatDay() && passesChatGate(CHAT_GATES.global, speaker),
  [ChatType.CHANNEL_8]: (speaker) => speaker.rebirth >= LOCAL_CHAT_REBIRTH && passesChatGate(CHAT_GATES.local, speaker),
  [ChatType.CHANNEL_13]: () => true,
  [ChatType.CHANNEL_14]: () => true,
  [ChatType.CHANNEL_17]: () => true,
};

export const maySpeakOn = (channel: number, speaker: Speaker): boolean => CHANNEL_RULES[channel]?.(speaker) ?? false;

export const takesHorn = (channel: number, freeLines: number): boolean =>
  channel === ChatType.CHANNEL_2 && freeLines <= 0;
