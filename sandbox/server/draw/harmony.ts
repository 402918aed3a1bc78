import { defineServerFeature, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { HARMONY_DRAW_SWITCH, HARMONY_DRAWS_CONDITION, HARMONY_LUCK } from "@/draw/harmony/protocol";
import { floorsOf, harmonyOdds } from "@/draw/harmony/rules";
import type { DrawTypeInfo } from "@/draw/shared/protocol";
import { DarkShadowPush, harmonyWon } from "@/pve/darkShadow/protocol";
import { ActivityRun } from "../activity/ActivityRun";
import { countActivity, sendActivityChanges } from "../activity/activities";
import { giveConfigured } from "../core/goods/inventory";
import { charged } from "../shop/payments";
import type { Drawn } from "./shared/drawPrizes";
import { drawInfo, drawn } from "./shared/draws";

const GRAND_LUCK = 2;
const PER_MILLE = 1000;

export const harmonyFloors = playerRecord("harmonyDraw", () => ({
  floor: 1,
  /** By floor: the places, from 1, whose grand prizes have been won. */
  won: {} as Record<number, number[]>,
  /** The draws since the last grand prize. */
  misses: 0,
}));

const drawsMade = (player: Player) => drawInfo(player, HARMONY_LUCK).total ?? 0;

/** The grand prizes that the player's floor still holds. */
function grandPrizesLeft(player: Player) {
  const { floor, won } = harmonyFloors.of(player);
  const { grand = [] } = floorsOf(HARMONY_LUCK)[floor - 1] ?? {};
  return grand.flatMap((prize, index) => (won[floor]?.includes(index + 1) ? [] : { prize, place: index + 1 }));
}

/** Draws once. The last grand prize of a floor opens the next; behind the last floor only ordinary ones are left. */
function drawOnFloor(player: Player, info: DrawTypeInfo): Drawn {
  const record = harmonyFloors.of(player);
  const { chance, guarantee } = harmonyOdds();
  const { world } = player;
  const floors = floorsOf(HARMONY_LUCK);
  const left = grandPrizesLeft(player);
  info.total = (info.total ?? 0) + 1;
  record.misses++;
  const isCertain = record.misses >= guarantee;
  const grand = isCertain || world.random() * PER_MILLE < chance ? world.pick(left) : undefined;
  if (!grand) {
    const prize = world.pick(floors[record.floor - 1]?.ordinary ?? []);
    if (!prize) throw new Error(`Floor ${record.floor} of the harmony draw has no prizes`);
    return { ...prize, luck: 0, isCertain: false };
  }
  record.misses = 0;
  record.won[record.floor] = [...(record.won[record.floor] ?? []), grand.place];
  if (left.length === 1) record.floor = Math.min(record.floor + 1, floors.length);
  return { ...grand.prize, luck: GRAND_LUCK, isCertain };
}

function pushFloor(player: Player): void {
  const { floor, won } = harmonyFloors.of(player);
  const left = grandPrizesLeft(player).length;
  const flags = Object.entries(won).flatMap(([step, places]) =>
    places.map((place) => [harmonyWon(Number(step), place), 1] as const),
  );
  player.push(DarkShadowPush.harmonyDraw, {
    ...Object.fromEntries(flags),
    floor,
    bigcount: left,
    hm_max: Number(left === 0),
    ac: drawsMade(player),
  });
}

export default defineServerFeature({
  draws: { [HARMONY_LUCK]: { switchId: HARMONY_DRAW_SWITCH, prize: drawOnFloor } },
  conditions: { [HARMONY_DRAWS_CONDITION]: drawsMade },
  activityKinds: {
    [ActivityType.HarmonyDrawCharge]: {
      progress: ({ state }, { condition }) => Number(state.actData.p3 >= condition.p1),
    },
  },
  listeners: [
    when(drawn, (player, type, prizes) => {
      if (type !== HARMONY_LUCK) return;
      pushFloor(player);
      countActivity(player, ActivityType.HarmonyDrawTreasure, prizes.length);
    }),
    when(charged, (player, yuan) => {
      for (const run of ActivityRun.ofType(player, ActivityType.HarmonyDrawCharge)) {
        if (run.isProcessing) run.state.actData.p3 += yuan;
      }
      player.beforeCommit(sendActivityChanges);
    }),
  ],
  onLogin: pushFloor,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_HARMONY_GOODS"),
});
