import { HOUR, MINUTE, SECOND, startOfDay, type World } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { CHAT_GATES, type ChatGate, LOCAL_CHAT_REBIRTH, passesChatGate } from "@/core/switches/chatGateRules";
import { GMath } from "@/core/utils/GMath";
import { WAN, YI } from "@/core/utils/NumberUtil";
import { Random } from "@/engine/time/random";
import { ChatType } from "@/social/chat/ChatType";
import { SEEKS_FRIENDS } from "@/social/chat/ChatVO";
import type { ChatLine } from "@/social/chat/protocol";
import { residents } from "../../people/people";
import type { Progress } from "../../people/progress";
import type { Resident } from "../../people/Resident";
import { senderOf } from "../sender";
import { localTopics } from "./localTopics";
import { type Topic, topics } from "./topics";

/** A place where residents talk. */
export interface Talk {
  channel: number;
  topics: readonly Topic[];
  /** One conversation begins in each of these. */
  slot: number;
  /** Tells this talk from others with the same topics. */
  seed: number;
  speakers(world: World): readonly Resident[];
}

/** They keep to the rules that hold for players. */
const passes =
  (gate: ChatGate) =>
  ({ vip, progress }: Resident): boolean =>
    progress.chapter >= StaticData.CHAT_CH &&
    passesChatGate(gate, { svip: vip, chapter: progress.chapter, isOpen: () => true });

export const WORLD_TALK: Talk = {
  channel: ChatType.CHANNEL_2,
  topics,
  slot: 70 * SECOND,
  seed: 0,
  speakers: (world) => residents(world).filter(passes(CHAT_GATES.global)),
};

/** Among neighbours, who have less to say. The world hears it as well. */
export const LOCAL_TALK: Talk = {
  channel: ChatType.CHANNEL_8,
  topics: localTopics,
  slot: 5 * MINUTE,
  seed: 8,
  speakers: (world) =>
    residents(world)
      .filter(({ progress }) => progress.rebirth >= LOCAL_CHAT_REBIRTH)
      .filter(passes(CHAT_GATES.local)),
};

const PAUSE = { least: 6 * SECOND, most: 16 * SECOND };
/** No conversation lasts longer. */
const LONGEST = 120 * SECOND;

/** Neighbouring slots have topics that stand far apart, and none comes back before all others had their turn. */
const STRIDE = 61;

/** What residents have said there after one moment and up to another. It follows from the clock alone. */
export function smallTalkBetween(world: World, place: Talk, after: number, until: number): ChatLine[] {
  const { topics, slot: length, seed } = place;
  const lines: ChatLine[] = [];
  for (let slot = Math.floor((after - LONGEST) / length); slot * length <= until; slot++) {
    const chance = new Random(slot + seed);
    const topic = topics[((slot + seed) * STRIDE) % topics.length];
    const times = timesOf(slot * length + chance.between(0, length / 2), topic, chance);
    if (topic && times.some((time) => time > after && time <= until)) {
      lines.push(...talk(world, place, topic, times, chance));
    }
  }
  return lines.filter(({ rtime = 0 }) => rtime > after && rtime <= until);
}

function timesOf(start: number, topic: Topic | undefined, chance: Random): number[] {
  let time = start;
  return (topic?.lines ?? []).map(() => {
    const said = Math.floor(time);
    time += chance.between(PAUSE.least, PAUSE.most);
    return said;
  });
}

function talk(
  world: World,
  { channel, speakers }: Talk,
  topic: Topic,
  times: readonly number[],
  chance: Random,
): ChatLine[] {
  const [start = 0] = times;
  if (!isTheHour(topic, start)) return [];
  const present = speakers(world).filter((resident) => resident.isOnlineAt(start));
  const first = chance.pick(present.filter((resident) => isConcerned(resident, topic)));
  if (!first) return [];
  const others = present.filter((resident) => resident !== first);
  return topic.lines.map((text, index) => {
    const speaker = index === 0 ? first : (others.splice(chance.int(0, others.length - 1), 1)[0] ?? first);
    const line = { ...senderOf(speaker), op: channel, rtime: times[index] };
    return topic.seeksFriends && index === 0
      ? { ...line, item: { jt: SEEKS_FRIENDS, name: first.name } }
      : { ...line, text: fill(text, first, first.progressAt(start)), typed: true };
  });
}

function isTheHour({ hours }: Topic, time: number): boolean {
  const hour = (time - startOfDay(time)) / HOUR;
  return !hours || (hour >= hours[0] && hour < hours[1]);
}

const isConcerned = ({ progress: { chapter } }: Resident, { chapters }: Topic): boolean =>
  !chapters || (chapter >= chapters[0] && chapter <= chapters[1]);

/** As the client writes it, whose texts the server lacks. */
function powerWord(power: number): string {
  const [unit, sign] = power >= YI ? [YI, "亿"] : [WAN, "万"];
  return power < WAN ? String(power) : `${GMath.toFixed(power / unit, 1)}${sign}`;
}

function fill(text: string, { name }: Resident, { chapter, level, power }: Progress): string {
  const values: Record<string, string | number> = { name, chapter, level, power: powerWord(power) };
  return text.replace(/\{(\w+)\}/g, (slot, key: string) => String(values[key] ?? slot));
}
