import { dayOf, HOUR, startOfDay, type World } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { Random } from "@/engine/time/random";
import { type RedBagGoods, RedBagKind } from "@/social/redBags/protocol";
import { isRunningOn } from "../../activity/schedule";
import { residentPairs } from "../../couple/coupleBoard";
import { residents } from "../people/people";
import { FIRST_RESIDENT, RESIDENTS, type Resident } from "../people/Resident";

export type OccasionName = keyof typeof RedBagGoods;

interface Occasion {
  type: number;
  worth: number;
  /** Which residents give the bag, where it is one of the schedule. */
  givers(world: World, chance: Random): readonly Resident[];
  /** What a banner says to everybody. */
  news?(...givers: string[]): string;
}

const nobody = () => [];
const oneOf = (people: readonly Resident[], chance: Random) => [chance.pick(people)].flatMap((giver) => giver ?? []);
/** From this VIP grade on, one has a name to lose. */
const NOBLE = 6;

function couple(world: World, chance: Random): readonly Resident[] {
  const pairs = residentPairs(world);
  // Not by index: a pair that parts for a player must not change who else gives a bag just now.
  const wanted = FIRST_RESIDENT + chance.int(0, RESIDENTS - 1);
  return pairs.find(([{ id }]) => id >= wanted) ?? pairs[0] ?? [];
}

export const occasions: Record<OccasionName, Occasion> = {
  friend: { type: RedBagKind.Player, worth: 300, givers: (world, chance) => oneOf(residents(world), chance) },
  birth: { type: RedBagKind.Birth, worth: 400, givers: (world, chance) => couple(world, chance).slice(0, 1) },
  noble: {
    type: RedBagKind.Noble,
    worth: 500,
    givers: (world, chance) =>
      oneOf(
        residents(world).filter(({ vip }) => vip >= NOBLE),
        chance,
      ),
  },
  wedding: {
    type: RedBagKind.Couple,
    worth: 600,
    givers: couple,
    news: (wooer, bride) => `${wooer}与${bride}喜结良缘！红包已至，快来同沾喜气`,
  },
  heaven: { type: RedBagKind.System, worth: 600, givers: nobody },
  festival: { type: RedBagKind.Event, worth: 900, givers: nobody, news: () => "佳节良辰，仙宫洒下红包！" },
};

/** The bags of a day by the hour, all of them even. At any other, a friend gives one for no reason at all. */
const PROGRAMME: Partial<Record<number, OccasionName>> = {
  10: "noble",
  12: "wedding",
  16: "birth",
  18: "heaven",
  20: "heaven",
  22: "heaven",
};
/** During a holiday, the bag of this hour belongs to it. */
const FESTIVE_HOUR = 20;

export function occasionAt(world: World, time: number): OccasionName {
  const hour = Math.floor((time - startOfDay(time)) / HOUR);
  return hour === FESTIVE_HOUR && isHoliday(world, time) ? "festival" : (PROGRAMME[hour] ?? "friend");
}

function isHoliday(world: World, time: number): boolean {
  const serverDay = dayOf(time) - dayOf(world.openedAt) + 1;
  const events = TemplateManager.getRows("funnytemp").filter(({ type }) => type === ActivityType.HolidayDraw);
  return events.some(({ schedule }) => isRunningOn(schedule, serverDay));
}
