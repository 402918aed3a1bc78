import type { ActivitySchedule } from "@sandbox/server/activity/schedule";
import type { DrawEvent, DrawEventPart } from "@/activity/drawEvent/rules";
import { FLOORS } from "@/activity/floorExchange/rules";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { Currency } from "@/core/goods/currencies";
import { sequence } from "@/core/utils/lists";
import type { Tone } from "../art/color";
import type { Subject } from "../art/icon";
import { SampleGoods } from "../core/goods/sampleGoods";
import type { DrawGoods, PoolRecipe } from "../draw/shared/defineDraw";
import { cardOf } from "../draw/shared/poolGoods";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import type { ActivityRecipe, TierRecipe } from "./defineActivity";
import { raceSteps } from "./raceSteps";

export interface DrawEventRecipe {
  terms: DrawEvent;
  schedule: ActivitySchedule;
  /** Pays for a draw. */
  ticket: number;
  /** The growth tracks that the event helps most. */
  systems: readonly [CardSystem, CardSystem];
  /** What a draw is called, as in "累计许愿10次". */
  verb: string;
  names: Readonly<Record<Exclude<DrawEventPart, "draw">, string>>;
  art: Readonly<Record<Exclude<DrawEventPart, "draw">, [Subject, Tone]>>;
}

/** The draws that the tasks of each round ask for, up to what jade can buy. Its great reward comes with the last. */
const ROUNDS = [
  [5, 10, 20, 30],
  [45, 60, 80, 100],
  [120, 140, 170, 200],
];
/** The last takes the largest guild, whose residents make some 650 draws in a round at least. */
const GUILD_DRAWS = [120, 280, 420, 560, 700];
/** What opens each floor of the shop. */
const FLOOR_DRAWS = [1, 15, 35, 60, 100, 150, 200];
const LEAST_DRAWS = 10;

/** All activities of an event round a draw, but for the draw itself. */
export function drawEventActivities(recipe: DrawEventRecipe): ActivityRecipe[] {
  const { terms, schedule, ticket, systems, verb, names, art } = recipe;
  const { types, coin, list, guildList } = terms;
  const [first, second] = systems;
  const tickets = (count: number) => `${ticket},${count}`;
  const coins = (count: number) => `${coin},${count}`;

  const tasks = ROUNDS.flatMap((goals, round): TierRecipe[] => [
    ...goals.map((target, index) => ({
      title: `累计${verb}${target}次`,
      target,
      p2: round,
      rewards: join(tickets(1 + round), index % 2 ? chests(2 + round) : points(20 * (round + 1))),
    })),
    {
      title: `第${round + 1}轮大奖`,
      target: Math.max(...goals),
      p1: 1,
      p2: round,
      rewards: join(card(first, 2 + round), card(second, 2 + round), tickets(3 * (round + 1))),
    },
  ]);
  const floorGoods = (floor: number): TierRecipe[] => [
    { title: "", p3: 5 * floor, limit: 5, rewards: food(first, 15 * floor) },
    { title: "", p3: 5 * floor, limit: 5, rewards: food(second, 15 * floor) },
    { title: "", p3: 8 * floor, limit: 3, rewards: chests(2 * floor) },
    { title: "", p3: 10 * floor, limit: 2, rewards: points(30 * floor) },
    { title: "", p3: 20 * floor, limit: 1, rewards: card(floor % 2 ? first : second, Math.min(4, 1 + floor)) },
  ];
  const giftsOfDay = (day: number): TierRecipe[] => [
    { title: "", target: day, rewards: join(tickets(2), gold(10_000 * day)) },
    { title: "", target: day, p1: 3, rewards: join(tickets(1), points(20)) },
    { title: "", target: day, p2: 30, rewards: join(tickets(3), coins(5)) },
  ];

  const part = (name: Exclude<DrawEventPart, "draw">, row: Omit<ActivityRecipe, "type" | "schedule">) => ({
    type: types[name],
    schedule,
    describe: names[name],
    art: art[name],
    ...row,
  });
  return [
    part("tasks", { tiers: tasks }),
    part("guildTasks", {
      tiers: GUILD_DRAWS.map((target, index) => ({
        title: `仙盟共${verb}${target}次`,
        target,
        rewards: join(tickets(1 + index), chests(1 + index)),
      })),
    }),
    part("shop", {
      p4: FLOOR_DRAWS.join(),
      tiers: sequence(FLOORS, 1).flatMap((floor) =>
        floorGoods(floor).map((tier) => ({ ...tier, value: floor, p2: coin })),
      ),
    }),
    part("packs", {
      p2: 1,
      tiers: [
        { title: "初遇", value: 0, rewards: join(tickets(2), gold(20_000)) },
        { title: "小礼", value: 60, limit: 5, rewards: join(tickets(2), coins(2)) },
        { title: "厚礼", value: 280, limit: 5, rewards: join(tickets(10), chests(2)) },
        { title: "盛礼", value: 980, limit: 3, rewards: join(tickets(36), coins(20), card(first, 3)) },
      ],
    }),
    part("login", { tiers: sequence(schedule.days, 1).flatMap(giftsOfDay) }),
    part("rank", { p2: LEAST_DRAWS, tiers: raceSteps(list).tiers }),
    part("guildRank", { tiers: raceSteps(guildList).tiers }),
  ];
}

export interface DrawEventOdds {
  systems: DrawEventRecipe["systems"];
  /** Of a thousand draws, those that bring the finest cards; and how many draws without one bring it for certain. */
  greatChance: number;
  guarantee: { id: number; draws: number };
  /** Beside a pouch of gold. */
  fine: DrawGoods;
  /** Beside gold. */
  common: readonly DrawGoods[];
}

/** What the draw of such an event holds, for `defineDraw`. */
export function drawEventOdds({ systems, greatChance, guarantee, fine, common }: DrawEventOdds) {
  const great = systems.map((system) => cardOf(system, 4));
  const pools: PoolRecipe[] = [
    { quality: 7, chance: greatChance, goods: great },
    { quality: 6, chance: 40 - greatChance, goods: systems.map((system) => cardOf(system, 3)) },
    {
      quality: 5,
      chance: 160,
      goods: [
        [SampleGoods.treasureChest, 2],
        [Currency.point, 50],
      ],
    },
    { quality: 4, chance: 300, goods: [[SampleGoods.goldPouch, 1], fine] },
    { quality: 3, chance: 500, goods: [[Currency.gold, 20_000], ...common] },
  ];
  return { pools, guarantees: [{ ...guarantee, goods: great }] };
}

/** What the places of both its lists earn, as rows of `previewtemp`. */
export const drawEventPreviews = ({ list, guildList }: DrawEvent): Record<string, string> => ({
  ...raceSteps(list).previews,
  ...raceSteps(guildList).previews,
});
