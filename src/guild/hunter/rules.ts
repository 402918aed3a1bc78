import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { ConditionTest } from "@/core/conditions/rules";
import { isRowReached } from "@/core/conditions/rules";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { PrivilegeTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { RankRewards } from "@/social/ranks/rankSteps";
import type { HunterBox, HunterRecord } from "../model/hunter";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The most hunts that recover, the seconds that it takes, and how many come then. */
    SECT_DEMON_DISPEL_RECOUNT: number[];
    /** A speed-up is worth the product of both, in milliseconds. */
    FAMILY_HUNT_SPEEDUP: number[];
    /** How many of each kind the guild must slay in a week. */
    SECT_HUNTER_TARGET: number[];
  }
}
ConfigManager.instance.define("SECT_DEMON_DISPEL_RECOUNT", asNumbers, "");
ConfigManager.instance.define("FAMILY_HUNT_SPEEDUP", asNumbers, "");
ConfigManager.instance.define("SECT_HUNTER_TARGET", asNumbers, "");

/**
 * The privilege rows of the hunt. The son type of a slot is its number, that of a box or a boss its kind. A box has its
 * wait in seconds (`p2`) and the speed-ups it takes (`p3`), a boss its life (`p1`) and its model (`p5`).
 */
export const HunterPrivilege = { Special: 109, Boxes: 110, Slots: 108, Bosses: 112 } as const;
/** Among the special ones, those who need not wait for a kind of box (`p1`). */
const NO_WAIT = 3;

export const HUNTER_REWARDS: RankRewards = { ends: [1, 2, 3, 10, 20], preview: 385 };
export const WEEK_BOX = "hunter_week";

const MS_PER_SECOND = 1000;
const numbers = (name: "SECT_DEMON_DISPEL_RECOUNT" | "FAMILY_HUNT_SPEEDUP" | "SECT_HUNTER_TARGET") =>
  ConfigManager.instance.getDataByName(ConfigConst[name]) ?? [];

export const privilegeRow = (id = 0): PrivilegeTemp | undefined => PrivilegeTempCate.instance.getTempById(id);
const rowsOf = (type: number): readonly PrivilegeTemp[] => PrivilegeTempCate.instance.getMasTypeTempByMas(type) ?? [];

export const hunterBosses = (): readonly PrivilegeTemp[] => rowsOf(HunterPrivilege.Bosses);
export const boxKinds = (): readonly PrivilegeTemp[] => rowsOf(HunterPrivilege.Boxes);
export const slots = (): readonly PrivilegeTemp[] => rowsOf(HunterPrivilege.Slots);
export const slotRow = (slot: number): PrivilegeTemp | undefined => slots().find(({ sonType }) => sonType === slot);

export function huntRecovery(): { seconds: number; count: number } {
  const [, seconds = 0, count = 0] = numbers("SECT_DEMON_DISPEL_RECOUNT");
  return { seconds, count };
}

/** The slots that a player has open. */
export const openSlots = (test: ConditionTest): number => slots().filter((row) => isRowReached(row, test)).length;

/** How many speed-ups a box takes. */
export const mostSpeedUps = ({ privilegeid }: Pick<HunterBox, "privilegeid">): number =>
  Number(privilegeRow(privilegeid)?.p3 ?? 0);

/** The server second at which a box opens, with all the help that it has had. */
export function boxReadyAt({ end, count = 0 }: HunterBox): number {
  const [amount = 0, unit = 0] = numbers("FAMILY_HUNT_SPEEDUP");
  return end - (count * amount * unit) / MS_PER_SECOND;
}

/** Some players need not wait for some kinds. */
export function skipsWait({ privilegeid }: HunterBox, test: ConditionTest): boolean {
  const kind = privilegeRow(privilegeid)?.sonType;
  const special = PrivilegeTempCate.instance.getTempByMasAndSonType(HunterPrivilege.Special, NO_WAIT);
  return special.some((row) => Number(row.p1) === kind && isRowReached(row, test));
}

export const BoxState = { Empty: 1, Shut: 2, Waiting: 3, Helped: 4, Ready: 5 } as const;
export type BoxState = (typeof BoxState)[keyof typeof BoxState];

export function boxStateOf(
  box: HunterBox | undefined,
  invited: readonly number[],
  now: number,
  test: ConditionTest,
): BoxState {
  if (!box) return BoxState.Empty;
  if (skipsWait(box, test)) return BoxState.Ready;
  if (box.end === 0) return BoxState.Shut;
  if (boxReadyAt(box) <= now) return BoxState.Ready;
  const isHelped = invited.includes(box.boxid) || (box.count ?? 0) >= mostSpeedUps(box);
  return isHelped ? BoxState.Helped : BoxState.Waiting;
}

export interface HunterTarget {
  kind: number;
  done: number;
  need: number;
}

/** What the guild has slain this week, and what it takes for the week's chest. */
export function hunterTargets({ sddc = {} }: Pick<HunterRecord, "sddc">): HunterTarget[] {
  const rows = hunterBosses();
  return numbers("SECT_HUNTER_TARGET").map((need, index) => {
    const row = rows.find(({ sonType }) => sonType === index + 1);
    return { kind: index + 1, need, done: sddc[row?.id ?? 0] ?? 0 };
  });
}

export const isWeekDone = (hunter: Pick<HunterRecord, "sddc">): boolean =>
  hunterTargets(hunter).every(({ done, need }) => done >= need);

export const goodsOfKind = (kind = 0): GoodsAmount[] => previewGoods(`hunter_box_${kind}`);
export const boxGoods = ({ privilegeid }: HunterBox): GoodsAmount[] => goodsOfKind(privilegeRow(privilegeid)?.sonType);
