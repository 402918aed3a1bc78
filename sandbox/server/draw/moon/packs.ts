import {
  dayOf,
  defineServerFeature,
  ensure,
  type Player,
  playerRecord,
  SECOND,
  startOfDay,
  when,
} from "@sandbox/server/runtime";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { MoonPack, MoonPush, MoonSwitch } from "@/draw/moon/protocol";
import { timeTreasureStage, upgradeStage } from "@/draw/moon/rules";
import { refuseWithTip } from "../../core/notices";
import { chapterChanged } from "../../core/player/profile";
import { ensureOpen, isOpen } from "../../core/switches";
import { packState, updatePack } from "../../shop/packStates";
import { PERIODS, startOfNextPeriod } from "../../shop/periods";

/** The weeks take turns with so many lists of packs. */
const LISTS = 2;

const schedule = playerRecord("moonPacks", () => ({
  /** The second at which both schedules began for the player. */
  fac: 0,
  /** When the period of the time treasure ends in which the player last bought. */
  periodEnd: 0,
}));

const listOfWeek = ({ now }: Player): number => 1 + (PERIODS.week(dayOf(now)) % LISTS);

/** The last stage of the time treasure comes again and again, with packs that can be had anew. */
function renewPacks(player: Player): void {
  const record = schedule.of(player);
  const { time } = timeTreasureStage(record.fac, player.second);
  if (record.periodEnd === player.second + time) return;
  record.periodEnd = player.second + time;
  for (const pack of IndulgenceGiftCate.instance.getMasTypeTempByMas(MoonPack.TimeTreasure)) {
    if (packState(player, pack).count > 0) updatePack(player, pack, { count: 0 });
  }
}

/** Both schedules begin on the day on which the moon box opens to the player. */
function pushPacks(player: Player): void {
  if (!isOpen(player, MoonSwitch.Draw)) return;
  const record = schedule.of(player);
  record.fac ||= startOfDay(player.now) / SECOND;
  renewPacks(player);
  player.push(MoonPush.box, {
    packs: listOfWeek(player),
    mvg_nexttime_67: startOfNextPeriod(player, "week"),
    timeTreasure: { fac: record.fac },
    moonUpgrade: { fac: record.fac },
  });
}

/** Sells the packs of one list only: that of the week, or of the stage. */
const soldWhile =
  (switchId: number, listOf: (player: Player) => number) => (player: Player, pack: { sontype: number }) => {
    ensureOpen(player, MoonSwitch.Draw);
    ensureOpen(player, switchId);
    if (pack.sontype !== listOf(player)) refuseWithTip("pack_expired");
  };

export default defineServerFeature({
  packChecks: {
    [MoonPack.Week]: soldWhile(MoonSwitch.Packs, listOfWeek),
    [MoonPack.TimeTreasure]: soldWhile(
      MoonSwitch.TimeTreasure,
      (player) => timeTreasureStage(schedule.of(player).fac, player.second).c,
    ),
    [MoonPack.Upgrade]: soldWhile(
      MoonSwitch.Upgrade,
      (player) => upgradeStage(schedule.of(player).fac, player.second).c,
    ),
    [MoonPack.Track]: () => ensure(false, "earned, not bought"),
  },
  listeners: [when(chapterChanged, pushPacks)],
  onLogin: pushPacks,
  onNewDay: pushPacks,
});
