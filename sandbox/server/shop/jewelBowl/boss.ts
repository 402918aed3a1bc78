/*
 * Runs the bowl's boss fight, which a player can win once a day, and publishes the names of the
 * victors. On entry admit notes the day in session memory, and settle compares that note with the
 * day on which the fight ends. The list of victors belongs to the world, so a win is sent to all
 * who are online.
 */
import {
  dailyRecord,
  dayOf,
  defineServerFeature,
  type Player,
  sessionMemory,
  worldRecord,
} from "@sandbox/server/runtime";
import type { BossTemp } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { JBOWL_BOSS, JBowlPush, JBowlSwitch } from "@/shop/jewelBowl/protocol";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { campOfMap } from "../../battle/floorCamp";
import { profileOf } from "../../core/player/profile";
import { isOpen } from "../../core/switches";
import { refuseEntry } from "../../world/maps";
import { hasBowl } from "./bowl";
import { luckyResidents } from "./luckyResidents";

const RECORDS = 20;
const TIME_LIMIT = 90_000;

const today = dailyRecord("bowlBoss", () => ({ boss: 0 }));
/** The day on which the present fight began, and to which it belongs. */
const fight = sessionMemory(() => ({ day: 0 }));
const victors = worldRecord("bowlBossVictors", () => ({ names: [] as string[] }));

function send(player: Player): void {
  player.push(JBowlPush.info, today.of(player));
  const residents = luckyResidents(player.world, "golden toad").map(({ name }) => name);
  // Residents stand in front, so when there are more than 20 names they are cut before the
  // victors.
  player.push(JBowlPush.bossRecords, [...residents, ...victors.of(player.world).names].slice(-RECORDS));
}

const boss: BossMode = {
  timeLimit: TIME_LIMIT,
  admit(player) {
    if (!hasBowl(player) || !isOpen(player, JBowlSwitch.Boss)) refuseEntry("no bowl");
    if (today.of(player).boss) refuseEntry("beaten today");
    fight.of(player).day = dayOf(player.now);
  },
  boss(player, mapId): BossTemp | undefined {
    const row = TemplateManager.getRow("bosstemp", mapId);
    // The row is spread into a new object, so the player's chapter never gets into the shared
    // template.
    return row && { ...row, chapter: profileOf(player).chapter };
  },
  rewards: (_player, { won, mapId }) => (won ? previewGoods(campOfMap(mapId).pre) : []),
  settle(player, { won }) {
    if (!won) return;
    const record = victors.of(player.world);
    // A fight begun on day 10 and won on day 11 leaves the record of day 11 untouched, so the
    // player may fight again that day. The name joins the victors in both cases.
    if (fight.of(player).day === dayOf(player.now)) today.of(player).boss = 1;
    record.names = [...record.names, player.name].slice(-RECORDS);
    for (const reader of player.world.onlinePlayers()) send(reader);
  },
};

export default defineServerFeature({
  bossModes: { [JBOWL_BOSS]: boss },
  onLogin: send,
  onNewDay: send,
});
