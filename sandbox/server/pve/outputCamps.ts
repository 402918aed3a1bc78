/*
 * Builds the server side of a group of camps whose floors are fought or swept and which yield
 * goods over time once cleared. The caller supplies the rules through camps and the message
 * through push, while the records are kept here. Each operation asks the rules afresh with the
 * player's current progress, so a stored floor counts at once in the next check. Clearing the last
 * floor starts the output clock, and collecting moves it forward by whole cycles.
 */
import { dailyRecord, ensure, found, type Player, playerRecord } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { CampaignPush } from "@/pve/campaign/protocol";
import { templatePower } from "@/pve/modes/floors/rules";
import {
  type CampProgress,
  canSweep,
  cycleOf,
  floorKey,
  floorsOf,
  type OutputCamps,
  outputOf,
} from "@/pve/outputCamps/rules";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { type FloorCamp, floorMode, knockOutFloor } from "../battle/floorCamp";
import { powerOf } from "../core/player/power";
import { isOpen } from "../core/switches";
import { refreshTasks } from "../guide/tasks/taskBook";
import { giveOrMail } from "../social/mail/mail";
import { refuseEntry } from "../world/maps";

export interface OutputCampTerms {
  /** Names its records. */
  name: string;
  /** The camp type. */
  type: number;
  /**
   * The area is a camp's sp1 turned into a number, and the switch returned for it must be open to
   * fight or sweep there.
   */
  switchOf(area: number): number;
  camps(player: Player, progress: CampProgress): OutputCamps;
  push(player: Player, progress: CampProgress): void;
}

/** The server's side of camps that put out goods once they are cleared. */
export function outputCamps({ name, type, switchOf, camps, push }: OutputCampTerms) {
  // Both maps are keyed by camp tid: the last floor stored, and the second from which output is
  // counted.
  const records = playerRecord(name, () => ({
    floors: {} as Record<number, number>,
    off: {} as Record<number, number>,
  }));
  // Floors taken today per camp, keyed by tid, whether the camp is finished or not.
  const used = dailyRecord(`${name}Floors`, (): Record<number, number> => ({}));

  // The spread is shallow: floors and off are still the player's own maps, so code that gets this
  // progress must not write to them.
  const progressOf = (player: Player): CampProgress => ({ ...records.of(player), used: used.of(player) });
  const campsOf = (player: Player): OutputCamps => camps(player, progressOf(player));
  const send = (player: Player): void => push(player, progressOf(player));

  const floors: FloorCamp = {
    cleared: (player, camp) => campsOf(player).getCampFloor(camp),
    store(player, camp, floor) {
      const record = records.of(player);
      const today = used.of(player);
      record.floors[camp.tid] = floor;
      today[camp.tid] = (today[camp.tid] ?? 0) + 1;
      // The output clock starts with the top floor alone. In a camp of 10 floors, storing floor 9
      // leaves it unset and floor 10 sets it to now.
      if (floor === floorsOf(camp)) record.off[camp.tid] = player.second;
      send(player);
      refreshTasks(player);
    },
    top: floorsOf,
    power: templatePower,
    rewards: (_player, camp, floor) => previewGoods(floorKey(camp, floor)),
    admit(player, camp) {
      if (!isOpen(player, switchOf(Number(camp.sp1))) || !campsOf(player).canFight(camp)) {
        refuseEntry("the camp is closed");
      }
    },
  };

  function sweep(player: Player, campId: number): void {
    const camp = found(TemplateManager.getRow("camptemp", campId), "no such camp");
    // An id can name any row of the table, so a camp of another type is refused in the same way as
    // one that does not exist.
    ensure(camp.type === type && isOpen(player, switchOf(Number(camp.sp1))), "no such camp");
    ensure(campsOf(player).canFight(camp), "the camp is closed");
    // Read before the floor is knocked out, so that the check and the pushed level both name the
    // floor being swept: with 4 cleared it is 5.
    const next = campsOf(player).getCampFloor(camp) + 1;
    ensure(canSweep(camp, next, powerOf(player)), "too strong to be swept");
    const awards = [...knockOutFloor(player, floors, camp)];
    player.push(CampaignPush.sweepResult, { stype: camp.type, awards, level: next });
  }

  /** The cycle that has begun goes on. */
  function collect(player: Player, area: number): void {
    const state = campsOf(player);
    const cleared = state.campsOfArea(area).filter((camp) => state.isCleared(camp));
    // The goods have to be worked out before the clocks move below, because the count depends on
    // them. Entries with nothing in them are dropped, so a collection without goods is refused.
    const goods = outputOf(cleared, (camp, place) => state.getGoodsCount(camp, place)).filter(({ count }) => count > 0);
    ensure(goods.length > 0, "nothing has gathered");
    const { off } = records.of(player);
    for (const camp of cleared) {
      // Whole cycles are paid and the rest is kept. With a cycle of 3600 and 8000 seconds gone,
      // 8000 % 3600 = 800, so the clock is set to 800 seconds ago. A camp still inside its first
      // cycle keeps its old mark.
      off[camp.tid] = player.second - ((player.second - state.getOffReceiveTime(camp.tid)) % cycleOf(camp));
    }
    giveOrMail(player, goods, GoodsReason.Reward);
    send(player);
  }

  const mode: BossMode = floorMode(floors);
  return { campsOf, send, sweep, collect, mode };
}
