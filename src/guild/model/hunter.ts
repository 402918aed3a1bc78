import "./familyEvents";
import { DispatcherManager, type SignalName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

export interface HunterBox {
  boxid: number;
  /** The privilege row of its kind. */
  privilegeid?: number;
  /** The server second at which it opens by itself; 0 before its lock has been set going. */
  end: number;
  /** How often members have sped it up. */
  count?: number;
}

/** A member whose box others can speed up, or have. */
export interface SpeedUpRequest {
  boxid: number;
  privilegeid?: number;
  position?: number;
  name?: string;
}

/** The guild's hunt. */
export interface HunterRecord {
  /** The boss: its life and its id. */
  hp?: number;
  bid?: number;
  sdde?: number;
  boxs?: HunterBox[];
  /** How many of each kind the guild has slain this week, by privilege row. */
  sddc?: Record<number, number>;
  /** Who asks for help with a box. */
  sulist?: SpeedUpRequest[];
  /** Whom members have helped. */
  record?: readonly SpeedUpRequest[];
  /** The player's boxes for which help is asked. */
  invite?: readonly number[];
  /** When the period of the rank ends, in milliseconds. */
  sddt: number;
  /** The place in the last period, and whether its reward was taken. */
  pfr?: number;
  frs?: number;
  /** The weekly box was taken. */
  sdddf: number;
}

/** A single box or request stands for itself, a list for all of them. */
export type HunterChange = Partial<Omit<HunterRecord, "boxs" | "sulist">> & {
  boxs?: HunterBox | HunterBox[];
  sulist?: SpeedUpRequest | SpeedUpRequest[];
};

export const newHunter = (): HunterRecord => ({ sddt: 0, sdddf: 0 });

type PlainField = Exclude<keyof HunterRecord, "boxs" | "sulist">;

/** What a plain field announces when it arrives; the first two only when they differ. */
const EVENTS: Partial<Record<PlainField, SignalName>> = {
  hp: "FAMILY_HUNTER_BOSS_HP",
  bid: "FAMILY_HUNTER_BOSS_ID",
  sddc: "FAMILY_HUNTER_KILL_INFO",
  record: "FAMILY_HUNTER_HELP_LIST",
  invite: "FAMILY_HUNTER_INVITE",
  sddt: "FAMILY_HUNTER_RANKTIME",
  sdddf: "FAMILY_HUNTER_WEEKBOX",
};
const ONLY_CHANGES: readonly string[] = ["hp", "bid"];

export function changeHunter(hunter: HunterRecord, { boxs, sulist, ...plain }: HunterChange): void {
  const fresh = (Object.keys(plain) as PlainField[]).filter(
    (key) => !ONLY_CHANGES.includes(key) || hunter[key] !== plain[key],
  );
  // All of them first: a new boss brings its life, which is measured by what it has when whole.
  Object.assign(hunter, plain);
  for (const key of fresh) {
    const event = EVENTS[key];
    if (event) DispatcherManager.dispatch(event);
  }
  if (boxs) changeBoxes(hunter, boxs);
  if (sulist) {
    hunter.sulist = Array.isArray(sulist) ? sulist : [...(hunter.sulist ?? []), sulist];
    DispatcherManager.dispatch(GEvent.FAMILY_HUNTER_SPEED_UP);
  }
}

function changeBoxes(hunter: HunterRecord, change: HunterBox | HunterBox[]): void {
  const held = hunter.boxs ?? [];
  if (Array.isArray(change)) hunter.boxs = change;
  else if (held.some(({ boxid }) => boxid === change.boxid)) {
    hunter.boxs = held.map((box) => (box.boxid === change.boxid ? change : box));
  } else {
    hunter.boxs = [...held, change];
    DispatcherManager.dispatch(GEvent.FAMILY_HUNTER_BOX_ADD, held.length, change);
    return;
  }
  DispatcherManager.dispatch(GEvent.FAMILY_HUNTER_BOX);
}
