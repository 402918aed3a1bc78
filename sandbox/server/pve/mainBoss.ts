import {
  arg,
  dailyRecord,
  defineServerFeature,
  MINUTE,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { type BossTemp, Disguise } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { type GoodsAmount, parseGoodsList, previewGoods } from "@/core/goods/goodsList";
import { chapterOfMainBoss, mainBossId } from "@/guide/task/rules";
import { FINE_QUALITY } from "@/items/bag/rules";
import { BossRequest, REPLAY_PRIZE, REPLAY_SCENE } from "@/pve/boss/protocol";
import { CampaignPush } from "@/pve/campaign/protocol";
import { type MapTemp, SceneType } from "@/world/map/rules";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { holdFight } from "../battle/bossRoom/clock";
import { joinFight } from "../battle/bossRoom/fight";
import { fightOf, type Room } from "../battle/bossRoom/Room";
import { profileOf, updateProfile } from "../core/player/profile";
import { rebirth } from "../core/rebirth";
import { rollEquipment } from "../world/loot";
import { mapLeft, mapOf, refuseEntry } from "../world/maps";

/** The share of its wounds that a boss still has when the player comes back, so that in the end everybody gets past. */
const UNHEALED = 0.75;

/** What the boss of the player's chapter lacks in life. */
const wounds = playerRecord("chapterBossWounds", () => ({ mapId: 0, damage: 0 }));

const woundsOf = (player: Player, mapId: number) => {
  const record = wounds.of(player);
  return record.mapId === mapId ? record.damage : 0;
};

const unhealed = (player: Player, mapId: number, damage: number): number =>
  Math.floor(UNHEALED * (woundsOf(player, mapId) + damage));

/** A fight that a lost link has cut short counts like a lost one, but never heals the boss. */
function keepWounds(player: Player, _map: MapTemp | undefined, hasLostLink: boolean): void {
  const { room } = fightOf(player) ?? {};
  if (!hasLostLink || room?.sceneType !== SceneType.Chapter) return;
  const { mapId, bosses } = room;
  const left = unhealed(player, mapId, bosses[0]?.damage[player.id] ?? 0);
  Object.assign(wounds.of(player), { mapId, damage: Math.max(woundsOf(player, mapId), left) });
}

/** A fine piece for whoever has been reborn. */
const spoilsOfRebirth = (player: Player): GoodsAmount[] =>
  rebirth.of(player).grade > 0 ? rollEquipment(player, 1, FINE_QUALITY) : [];

const comingBoss = (_player: Player, mapId: number): BossTemp | undefined => {
  const boss = TemplateManager.getRow("bosstemp", mapId);
  return boss?.disguised ? { ...boss, model: Disguise.worn } : boss;
};

/** A boss in disguise sheds it when half of the life that it came with is gone. */
function shedDisguise(player: Player, damage: number, { bosses: [boss] }: Room): void {
  if (!boss?.temp.disguised || boss.life <= 0) return;
  const done = boss.damage[player.id] ?? 0;
  const half = (boss.life + done) / 2;
  if (done < half || done - damage >= half) return;
  holdFight(player);
  player.push(CampaignPush.novicePlot);
}

const chapterBoss: BossMode = {
  isCalled: true,
  timeLimit: MINUTE,
  boss: comingBoss,
  hurt: shedDisguise,
  admit(player, mapId) {
    if (mapOf(player)) refuseEntry("not on the chapter map");
    if (mapId !== mainBossId(profileOf(player).chapter)) refuseEntry("not this chapter's boss");
  },
  wounds: woundsOf,
  rewards: (player, { won, boss }) => (won ? [...parseGoodsList(boss.reward), ...spoilsOfRebirth(player)] : []),
  settle(player, { won, mapId, damage }) {
    Object.assign(wounds.of(player), { mapId, damage: won ? 0 : unhealed(player, mapId, damage) });
    if (won) updateProfile(player, { chapter: profileOf(player).chapter + 1 });
  },
  result: (_player, { mapId }) => ({ chapter: chapterOfMainBoss(mapId) }),
};

const replays = dailyRecord("replayedBosses", () => ({ paid: false }));

/** A boss of old, on a map of its own. The day's first victory pays. */
const replayedBoss: BossMode = {
  isCalled: true,
  timeLimit: MINUTE,
  admit(player, mapId) {
    if (mapOf(player)?.id !== mapId) refuseEntry("not on that boss's map");
    if (chapterOfMainBoss(mapId) >= profileOf(player).chapter) refuseEntry("not beaten yet");
  },
  rewards(player, { won }) {
    if (!won || replays.of(player).paid) return [];
    replays.of(player).paid = true;
    return previewGoods(REPLAY_PRIZE);
  },
};

function callBoss(player: Player, mapId: number): void {
  joinFight(player, mapOf(player)?.type === REPLAY_SCENE ? REPLAY_SCENE : SceneType.Chapter, mapId);
}

export default defineServerFeature({
  requests: [on(BossRequest.mainBoss, [arg.count], callBoss)],
  listeners: [when(mapLeft, keepWounds)],
  bossModes: { [SceneType.Chapter]: chapterBoss, [REPLAY_SCENE]: replayedBoss },
});
