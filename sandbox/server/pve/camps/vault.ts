import { dailyRecord, defineServerFeature, found, type Player, SECOND, sessionMemory } from "@sandbox/server/runtime";
import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { HOUR_SECONDS } from "@/core/time/units";
import { PER_MILLE } from "@/core/utils/shares";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { CampSwitch } from "@/pve/camps/protocol";
import { CAMP_PACKS } from "@/pve/modes/floors/protocol";
import { fightOf } from "../../battle/bossRoom/Room";
import { give } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { isOpen } from "../../core/switches";
import { campRate } from "../../shop/campRates";
import { chapterAtPower } from "../../social/people/progress";
import { refuseEntry } from "../../world/maps";
import { hourlyOutputOf } from "../hourlyOutputOf";

const SECONDS = 45;
/** Each toad holds what the hunt on the road yields in so many seconds. */
const SECONDS_HELD = 60;
/** Those of one wave, round the map's place for its boss. */
const PLACES = [
  { x: -30, y: 0 },
  { x: 40, y: -70 },
  { x: 40, y: 80 },
  { x: 110, y: -10 },
  { x: -50, y: 90 },
];
/** A blow or two fells one, and none is a danger. */
const STRENGTH = { lifeScale: 0.02, atkScale: 0.01 };

export const vaultVisits = dailyRecord("coinVault", () => ({ made: false }));
const haul = sessionMemory(() => ({ endsAt: 0, waves: 0, felled: 0, held: 0, paid: 0 }));

function sendVisit(player: Player): void {
  player.push(CampaignPush.infiniteGold, { visited: vaultVisits.of(player).made });
}

function admit(player: Player): void {
  if (!isOpen(player, CampSwitch.Gold)) refuseEntry("the vault is out of reach");
  if (vaultVisits.of(player).made) refuseEntry("the vault is closed for today");
  vaultVisits.of(player).made = true;
  haul.reset(player);
  haul.of(player).endsAt = player.now + SECONDS * SECOND;
  sendVisit(player);
}

/** Late blows at one wave must not fall on the next, so that has ids of its own. */
function nextWave(player: Player, mapId: number): BossTemp[] {
  const toad = found(TemplateManager.getRow("bosstemp", mapId), "nobody guards the vault");
  const base = TemplateManager.getRow("maptemp", mapId)?.boss ?? { x: 0, y: 0 };
  const firstId = mapId + (haul.of(player).waves++ % 2) * PLACES.length * NEXT_BOSS;
  const chapter = chapterAtPower(powerOf(player));
  return PLACES.map(({ x, y }, index) => ({
    ...toad,
    ...STRENGTH,
    id: firstId + index * NEXT_BOSS,
    chapter,
    place: { x: base.x + x, y: base.y + y },
  }));
}

/** Pays for those who have just fallen. The packs' bonus is reckoned on the whole haul, as the player's screen does. */
function payForFallen(player: Player): void {
  const bosses = fightOf(player)?.room.bosses ?? [];
  const run = haul.of(player);
  const felled = (run.waves - 1) * PLACES.length + bosses.filter(({ life }) => life <= 0).length;
  if (felled <= run.felled) return;
  run.felled = felled;
  run.held = Math.floor((felled * SECONDS_HELD * hourlyOutputOf(player).gold) / HOUR_SECONDS);
  const due = Math.floor(run.held * (1 + campRate(player, CAMP_PACKS[CampType.InfiniteGold]) / PER_MILLE));
  give(player, [{ tid: Currency.gold, count: due - run.paid }], GoodsReason.Quiet);
  run.paid = due;
  player.push(CampaignPush.campKills, { t: run.held, c: felled });
}

/** The vault of the gold camp: once a day, as many toads full of coins as the player can fell in a short time. */
export default defineServerFeature({
  bossModes: {
    [CampType.Gold]: {
      endsAt: (player) => haul.of(player).endsAt,
      admit,
      boss: nextWave,
      next: nextWave,
      hurt: payForFallen,
      rewards: () => [],
      settle(player) {
        const { felled, held, paid } = haul.of(player);
        const awards = paid > 0 ? [{ tid: Currency.gold, count: paid }] : [];
        player.push(CampaignPush.campEnd, { t: held, c: felled, awards });
        return undefined;
      },
    },
  },
  onNewDay: sendVisit,
  onLogin: sendVisit,
});
