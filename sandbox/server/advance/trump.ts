/*
 * Keeps the grades of souls and their parts and raises them, one step at a time or as far as the
 * rules allow. Both requests go through the same raise, which checks the switch, finds the row,
 * pays and merges the new grade. Attributes, stars and task progress are worked out from the saved
 * grades when asked for.
 */
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen } from "@sandbox/server/core/switches";
import { arg, defineServerFeature, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { costOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AUTO_RAISE,
  SOUL_SWITCH,
  SOUL_TASK,
  type SoulGrades,
  SoulType,
  TrumpPush,
  TrumpRequest,
} from "@/advance/trump/protocol";
import { SoulState } from "@/advance/trump/SoulState";
import type { UpgradeTemp } from "@/core/config/rows";
import { GoodsReason } from "@/core/goods/protocol";
import { pay } from "./shared/CardAccount";

const VETERAN_CRYSTALS = 100;

const soulGrades = playerRecord("treasureSouls", (): SoulGrades => ({}));

export function soulsOf(player: Player): SoulState {
  return new SoulState((tid) => countOf(player, tid), soulGrades.of(player));
}

function pushSouls(player: Player): void {
  player.push(TrumpPush.souls, soulGrades.of(player));
}

function raise(player: Player, wanted: UpgradeTemp | undefined): void {
  ensureOpen(player, SOUL_SWITCH);
  const row = found(wanted, "no such soul or part");
  const souls = soulsOf(player);
  pay(player, souls.raise(row));
  // The old grade is read while the argument is built, so the merge writes exactly one more.
  souls.merge({ [row.masType]: { [row.sonType]: souls.gradeOf(row) + 1 } });
  // Left for later instead of done here, since an automatic raise passes this point once for each
  // step.
  player.beforeCommit(pushSouls);
  player.beforeCommit(refreshPower);
}

export default defineServerFeature({
  requests: [
    ...Object.values(SoulType).map((masType) =>
      on(TrumpRequest.raise, [masType, arg.natural], (player, _type, son) => raise(player, rowOf(masType, son))),
    ),
    on(TrumpRequest.autoRaise, [AUTO_RAISE, arg.natural], (player, _auto, soul) => {
      const souls = soulsOf(player);
      // The first raise is tried without a check, so that a refusal reaches the player. Each
      // further one is tried only if the rules allow it, so running out of crystals ends the loop
      // quietly. The loop relies on seeing the grades that the raise has just merged.
      do raise(player, souls.nextOf(soul));
      while (souls.raise(souls.nextOf(soul)).ok);
    }),
  ],
  attributes(player) {
    const souls = soulsOf(player);
    return souls.souls().flatMap(({ sonType }) => souls.getMainAttrVec(sonType) ?? []);
  },
  cardStars: { [SoulType.Part]: (player, part) => soulsOf(player).getGradeByMasAndSubType(SoulType.Part, part) },
  taskProgress: { [SOUL_TASK]: (player) => soulsOf(player).totalGrade() },
  onLogin: pushSouls,
  seedVeteran(player) {
    // Crystals are given for the first part's cost alone, and nothing if there are no parts.
    const [part] = rowsOf(SoulType.Part);
    if (part) give(player, [{ tid: costOf(part).tid, count: VETERAN_CRYSTALS }], GoodsReason.Quiet);
  },
});
