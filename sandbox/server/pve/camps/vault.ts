import { defineServerFeature, found, type Player, SECOND, sessionMemory, when } from "@sandbox/server/runtime";
import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { HOUR_SECONDS } from "@/core/time/units";
import { PER_MILLE } from "@/core/utils/shares";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush, type KillCounts } from "@/pve/campaign/protocol";
import { CampSwitch } from "@/pve/camps/protocol";
import { CAMP_PACKS, type ResourceCamp } from "@/pve/modes/floors/protocol";
import type { MapTemp } from "@/world/map/rules";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { timeLeft } from "../../battle/bossRoom/clock";
import { fightOf, type Room } from "../../battle/bossRoom/Room";
import { powerOf } from "../../core/player/power";
import { isOpen } from "../../core/switches";
import { campRate } from "../../shop/campRates";
import { giveOrMail } from "../../social/mail/mail";
import { chapterAtPower } from "../../social/people/progress";
import { mapLeft, refuseEntry } from "../../world/maps";
import { hourlyOutputOf } from "../hourlyOutputOf";
import { pushRun } from "./resourceCamps";
import { vaultVisits } from "./vaultVisits";

interface Vault {
  switchId: number;
  /** The resource camp whose page leads there, and whose pack raises the haul. */
  camp: ResourceCamp;
  /** What one keeper holds. */
  held(player: Player, mapId: number): GoodsAmount;
}

const SECONDS = 45;
/** A keeper may hold what the hunt on the road yields in so many seconds. */
const HUNT_SECONDS = 60;
/** Those of one wave, round the map's place for its boss. The first is the warden's, if the vault has one. */
const PLACES = [
  { x: -30, y: 0 },
  { x: 40, y: -70 },
  { x: 40, y: 80 },
  { x: 110, y: -10 },
  { x: -50, y: 90 },
];

const ofHunt =
  (tid: number, kind: "exp" | "gold"): Vault["held"] =>
  (player) => ({ tid, count: (HUNT_SECONDS * hourlyOutputOf(player)[kind]) / HOUR_SECONDS });

const VAULTS: Record<number, Vault> = {
  [CampType.Experience]: {
    switchId: CampSwitch.Experience,
    camp: CampType.InfiniteExperience,
    held: ofHunt(Currency.gp, "exp"),
  },
  [CampType.Gold]: {
    switchId: CampSwitch.Gold,
    camp: CampType.InfiniteGold,
    held: ofHunt(Currency.gold, "gold"),
  },
  [CampType.Batch]: {
    switchId: CampSwitch.Batch,
    camp: CampType.InfiniteBatch,
    held: (_player, mapId) => found(goodsOf(mapId, "sp1")[0], "the keepers hold nothing"),
  },
};

const haul = sessionMemory(() => ({ endsAt: 0, waves: 0, felled: 0, held: 0, paid: 0, boxes: 0 }));

function goodsOf(mapId: number, column: "sp1" | "sp2"): GoodsAmount[] {
  return parseGoodsList(TemplateManager.getRow("camptemp", mapId)?.[column]);
}

/** Late blows at one wave must not fall on the next, so that has ids of its own. */
function nextWave(player: Player, mapId: number): BossTemp[] {
  const keeper = found(TemplateManager.getRow("bosstemp", mapId), "nobody guards the vault");
  const warden = TemplateManager.getRow("bosstemp", mapId + NEXT_BOSS) ?? keeper;
  const base = TemplateManager.getRow("maptemp", mapId)?.boss ?? { x: 0, y: 0 };
  const firstId = mapId + (haul.of(player).waves++ % 2) * PLACES.length * NEXT_BOSS;
  // Behind the road's end they are no match for him, and so his haul goes on growing with his power.
  const chapter = chapterAtPower(powerOf(player));
  return PLACES.map(({ x, y }, index) => ({
    ...(index === 0 ? warden : keeper),
    id: firstId + index * NEXT_BOSS,
    chapter,
    place: { x: base.x + x, y: base.y + y },
  }));
}

/** Pays for those who have just fallen. The packs' bonus is reckoned on the whole haul, as the player's screen does. */
function payForFallen(player: Player, { mapId, bosses }: Room, { camp, held }: Vault): void {
  const run = haul.of(player);
  const felled = (run.waves - 1) * PLACES.length + bosses.filter(({ life }) => life <= 0).length;
  if (felled <= run.felled) return;
  const { tid, count } = held(player, mapId);
  run.felled = felled;
  run.held = Math.floor(felled * count);
  const due = Math.floor(run.held * (1 + campRate(player, CAMP_PACKS[camp]) / PER_MILLE));
  const boxes = run.waves - (bosses[0] && bosses[0].life > 0 ? 1 : 0);
  giveOrMail(player, [{ tid, count: due - run.paid }, ...inBoxes(mapId, boxes - run.boxes)], GoodsReason.Quiet);
  run.paid = due;
  run.boxes = boxes;
  player.push(CampaignPush.campKills, countsOf(player));
}

/** What so many wardens have guarded. */
function inBoxes(mapId: number, boxes: number): GoodsAmount[] {
  return boxes > 0 ? goodsOf(mapId, "sp2").map(({ tid, count }) => ({ tid, count: count * boxes })) : [];
}

function countsOf(player: Player): KillCounts {
  const { held, felled, boxes } = haul.of(player);
  return { t: held, c: felled, b: boxes };
}

function visitTo(vault: Vault): BossMode {
  return {
    // A new wave brings no more time.
    endsAt: (player) => fightOf(player)?.seat.endsAt ?? haul.of(player).endsAt,
    admit(player) {
      if (!isOpen(player, vault.switchId)) refuseEntry("the vault is out of reach");
      const visits = vaultVisits.of(player);
      const { [vault.camp]: left = SECONDS * SECOND } = visits;
      if (left === 0) refuseEntry("the vault is closed for today");
      visits[vault.camp] = 0;
      haul.reset(player);
      haul.of(player).endsAt = player.now + left;
      pushRun(player, vault.camp);
    },
    boss: nextWave,
    next: nextWave,
    hurt: (player, _damage, room) => payForFallen(player, room, vault),
    rewards: () => [],
    settle(player, { mapId }) {
      const { paid, boxes } = haul.of(player);
      const { tid } = vault.held(player, mapId);
      const awards = paid > 0 ? [{ tid, count: paid }, ...inBoxes(mapId, boxes)] : [];
      player.push(CampaignPush.campEnd, { ...countsOf(player), awards });
    },
  };
}

/** Whoever has lost his link may come back for the rest of his time. A visit that began yesterday leaves none. */
function keepRest(player: Player, map: MapTemp | undefined, hasLostLink: boolean): void {
  const vault = VAULTS[map?.type ?? 0];
  const visits = vaultVisits.of(player);
  if (!vault || !hasLostLink || visits[vault.camp] !== 0) return;
  visits[vault.camp] = timeLeft(player);
}

/** The vaults of the resource camps: once a day, as many of their keepers as the player can fell in a short time. */
export default defineServerFeature({
  bossModes: Object.fromEntries(Object.entries(VAULTS).map(([type, vault]) => [type, visitTo(vault)])),
  listeners: [when(mapLeft, keepRest)],
});
